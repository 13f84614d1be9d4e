/*
 * Derives a sealed class from `RichControlBase`, passing itself as type argument.
 */
namespace Proj_pavik;

public sealed class MilitaryControl : RichControlBase<MilitaryControl>;
