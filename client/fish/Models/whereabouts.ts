import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';

export const isIn = (place: keyof typeof ENUM_SELF_LOCATION): boolean => BaseModel.myLocation === ENUM_SELF_LOCATION[place];
