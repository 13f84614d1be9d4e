/*
 * Adds no members of its own to what RichControlBase provides.
 */
namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class MultiKillEffectControl : RichControlBase<MultiKillEffectControl>;
