namespace Proj_pavik.UI.MainMenu;

/// <summary>What the player needs to know while fighting: skills, lives, the level of the weapon.</summary>
[StandIn("battle screens")]
public sealed class BattlePlayerStateUI : BaseUI
{
    /// <summary>Shows or hides the buttons for the ship.</summary>
    public void SetUIShow(bool isShown) { }

    /// <summary>Points at a skill.</summary>
    /// <param name="skill">1 is the big one, 2 the shield.</param>
    public void RefreshGuide(int skill, bool isShown) { }

    /// <summary>Keeps the button of the next offer above the window of the present one.</summary>
    public void SetBFInfoState(bool isOpen) { }

    /// <summary>Where in the world of the interface collected items fly to.</summary>
    public Vector3 GetCollectImgPos() => Vector3.Zero;

    /// <inheritdoc cref="GetCollectImgPos"/>
    public Vector3 GetBoxImgPos() => Vector3.Zero;

    /// <inheritdoc cref="GetCollectImgPos"/>
    public Vector3 GetBFImgPos() => Vector3.Zero;

    /// <summary>A box has arrived.</summary>
    public void ShowBoxEff() { }
}
