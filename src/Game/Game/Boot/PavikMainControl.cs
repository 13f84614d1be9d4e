/*
 * Closes RichControlBase over its own type and adds no members of its own.
 */
namespace Proj_pavik;

public sealed class PavikMainControl : RichControlBase<PavikMainControl>;
