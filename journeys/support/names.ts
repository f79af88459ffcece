export const NORTHFIELD = 'Northfield General Hospital';
export const NORTHGATE = 'Northgate Surgery Center';
export const RIVERSIDE = 'Riverside Children’s Clinic';

export const CAMILA = 'camila.rojas@example.org';
export const GRACE = 'grace.holm@example.org';
export const KENJI = 'kenji.mori@example.org';
export const MAYA = 'maya.brooks@example.org';
export const NOAH = 'noah.finch@example.org';
export const OWEN = 'owen.pratt@example.org';
export const PRIYA = 'priya.nair@example.org';
export const SAMUEL = 'samuel.whitlock@example.org';
