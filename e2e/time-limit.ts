// A fight for a stake alone takes 40 s, and on two processors that others load, too, several times as long.
jest.setTimeout(300_000);
