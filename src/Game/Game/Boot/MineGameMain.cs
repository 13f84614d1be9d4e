namespace Proj_pavik;

/// <summary>The game's own boot component.</summary>
public sealed class MineGameMain : Component
{
    /// <summary>The player is logged in: only then the focus matters.</summary>
    public static bool EnterGame { get; set; }
}
