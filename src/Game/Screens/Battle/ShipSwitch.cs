using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The button by which the player changes to another ship of the line-up.</summary>
public sealed class ShipSwitch : Component
{
    public Image? Img_Ship;
    public Button? Btn_SwitchShip;

    /// <summary>The cover over the button, which shrinks until the player can change ships again.</summary>
    public Image? SwitchMask;

    /// <summary>The text with the seconds until the player can change ships again.</summary>
    public Text? Txt_Rest;

    public SceneObject? EnableEffect;

    /// <summary>The id of the <see cref="PlayerShip"/> that a click on the button brings.</summary>
    private int offeredShipId;
    private NumberText? cooldownText;
    private float cdElapsed;
    private bool isCooling;

    /// <param name="playerShipId">The id of the <see cref="PlayerShip"/> that the button offers. With 0, the button is hidden.</param>
    public void SetData(int playerShipId)
    {
        offeredShipId = playerShipId;
        Refresh();
    }

    public void Refresh()
    {
        var row = PlayerShipDictionary.QueryObject(offeredShipId) ? PlayerShipDictionary.GetParam(offeredShipId) : null;
        SceneObject.SetActive(row is not null);
        if (row is not null)
            Img_Ship?.SetSpriteAuto(ShipShowDataDictionary.GetParam(row.ShipID)?.icon);
    }

    protected override void OnCreated()
    {
        cooldownText = Txt_Rest is null ? null : new NumberText(Txt_Rest, "#");
        Btn_SwitchShip?.AddClick(SwitchShip);
    }

    protected override void OnFrame()
    {
        if (!isCooling)
            return;
        cdElapsed += Time.Delta;
        isCooling = cdElapsed < StageConstData.SwitchShipCD;
        SwitchMask?.FillAmount = isCooling ? 1 - cdElapsed / StageConstData.SwitchShipCD : 0;
        cooldownText?.Show(isCooling ? (int)MathF.Ceiling(StageConstData.SwitchShipCD - cdElapsed) : 0);
        EnableEffect?.SetActive(!isCooling);
    }

    private void SwitchShip()
    {
        var present = StageDataManager.GetPlayerShipID();
        if (isCooling || (offeredShipId != 0 && present == 0))
            return;

        // From now on, the button offers the ship that the player leaves.
        var wanted = offeredShipId;
        isCooling = true;
        cdElapsed = 0;
        SetData(present);
        StageDataManager.Instance.Player_SwitchShip(wanted);
        StageDataManager.RuntimePlayer?.AddInfinitePower(ConfigMgr.Instance.constSettingConfig.ChangeShipFireTime);
    }
}
