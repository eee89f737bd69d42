/** The brand's K, whose stem is a bolt: 84 wide and 86 high around the origin. */
export const mark = ({ bolt, letter }) => `<g stroke-width="3" stroke-linejoin="round">
  <path d="M-23 -41H-3L-13 -7H2L-27 42L-20 7H-39Z" fill="${bolt}" stroke="${bolt}"/>
  <path d="M16 -41H41L20 -4L40 41H17L6 10Z" fill="${letter}" stroke="${letter}"/>
</g>`;
