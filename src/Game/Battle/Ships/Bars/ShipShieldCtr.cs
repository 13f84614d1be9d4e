namespace Proj_pavik;

/// <summary>Shows how many hits the player's shield can still take. Also tells the shield how many charges the present ship can have.</summary>
public sealed class ShipShieldCtr : Component
{
    public SceneObject? ShieldBg;
    public SceneObject? ShieldCharge;

    private Renderer? chargeRenderer;
    private ShipSkillCtr? skillCtr;
    private BlockShield? blockShield;
    private bool isOn;
    private int shownCount = -1;

    protected override void OnCreated()
    {
        chargeRenderer = ShieldCharge?.GetComponent<Renderer>();
        skillCtr = GetComponent<ShipSkillCtr>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.SetShieldCharge, OnSetShieldCharge);
        ShieldBg?.SetActive(false);
    }

    protected override void OnFrame()
    {
        var count = StageDataManager.RuntimePlayer?.GetPlayerBlockShield()?.ChargeCount ?? 0;
        if (count == shownCount)
            return;
        shownCount = count;
        chargeRenderer?.ShaderValues.SetFloat(BarShaderValueNames.Progress, shownCount);
        UpdateBarVisibility();
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.SetShieldCharge, OnSetShieldCharge);

    private void OnSetShieldCharge(object?[]? args)
    {
        var row = PlayerShipWeaponDictionary.GetParam(args.Read<int>(0, MyGlobalEventType.SetShieldCharge));
        var charge = SkillCharge.Parse(args, MyGlobalEventType.SetShieldCharge, row);
        isOn = charge?.MaxShieldCharges is not null;
        if (charge?.MaxShieldCharges is { } max)
        {
            blockShield = StageDataManager.RuntimePlayer?.GetPlayerBlockShield();
            blockShield?.SetMaxNumAndCD(row!.ShipId, max, charge.RechargeSeconds, false);
            chargeRenderer?.ShaderValues.SetFloat(BarShaderValueNames.DividerCount, max - 1);
        }
        else
        {
            blockShield?.SetMaxNumAndCD(row?.ShipId ?? 0, 0, 0, true);
            chargeRenderer?.ShaderValues.SetFloat(BarShaderValueNames.DividerCount, 0);
        }

        skillCtr?.chargeToShield = isOn;
        UpdateBarVisibility();
    }

    // Even if the ship's shield does not charge by itself, the ship can have picked up a charge, which has to be shown.
    private void UpdateBarVisibility() => ShieldBg?.SetActive(isOn || shownCount > 0);
}
