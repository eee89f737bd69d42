/** The `ref` of a dialog that shows as soon as it is there. */
export const showModal = (dialog: HTMLDialogElement | null) => dialog?.showModal();
