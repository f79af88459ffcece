/** By itself a browser marks the words of a button that is pressed twice. */
const style = document.createElement('style');
style.textContent = '[role=button]{-webkit-user-select:none;user-select:none}';
document.head.append(style);
