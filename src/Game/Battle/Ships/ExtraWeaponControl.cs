/*
 * Adds nothing to RichControlBase; InitExtraWeapon asks it whether a series exists.
 */
namespace Proj_pavik;

public sealed class ExtraWeaponControl : RichControlBase<ExtraWeaponControl>;
