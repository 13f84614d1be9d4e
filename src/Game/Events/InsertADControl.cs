/*
 * Defines a control with no members of its own; all behaviour comes from RichControlBase.
 */
namespace Proj_pavik;

[StandIn("advertisements")]
public sealed class InsertADControl : RichControlBase<InsertADControl>;
