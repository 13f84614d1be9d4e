/*
 * Closes `RichControlBase` over `PilotControl` itself and declares no members here.
 */
namespace Proj_pavik;

public sealed class PilotControl : RichControlBase<PilotControl>;
