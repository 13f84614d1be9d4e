namespace Proj_pavik.UI.MainMenu;

/// <summary>Opens a slot for diamonds before its mission does. Opened with the slot's number, from 1 on, and what follows.</summary>
[StandIn("ship screens")]
public sealed class EarlyUnLockTipUI : UIOrderBase;
