/*
 * Derives a control from RichControlBase and adds no members of its own.
 */
namespace Proj_pavik;

[StandIn("home screen")]
public sealed class ShareControl : RichControlBase<ShareControl>;
