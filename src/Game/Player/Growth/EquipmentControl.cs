/*
 * Inherits all its behaviour from RichControlBase, with itself as type argument.
 */
namespace Proj_pavik;

public sealed class EquipmentControl : RichControlBase<EquipmentControl>;
