/*
 * Declares the control without members; its whole behaviour comes from RichControlBase.
 */
namespace Proj_pavik;

public sealed class CountdownControl : RichControlBase<CountdownControl>;
