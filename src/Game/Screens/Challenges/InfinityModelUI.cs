namespace Proj_pavik.UI.MainMenu;

/// <summary>Battles that go on for as long as the ship does.</summary>
[StandIn("mode screens")]
public sealed class InfinityModelUI : UIOrderBase;
