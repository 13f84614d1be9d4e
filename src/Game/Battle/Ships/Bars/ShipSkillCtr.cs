/*
 * Runs a repeating timer and draws it as a bar. The SetSkillCharge event switches the bar on or
 * off and brings the durations, read by SkillCharge.Parse. OnFrame then advances the timer and
 * passes its percentage to SetSkillProgress. ShipShieldCtr sets chargeToShield, which lets a full
 * shield halt the timer.
 */
namespace Proj_pavik;

/// <summary>The bar that shows how far the skill of the player's ship has charged.</summary>
public sealed class ShipSkillCtr : Component
{
    private const float FullPercent = 100;
    private const float NearlyFullPercent = 92;

    public SceneObject? SkillChargeBg;
    public SceneObject? SkillCharge;

    /// <summary>The sign that is shown when the skill is ready.</summary>
    public SceneObject? SkillFull;

    private Renderer? chargeRenderer;
    private BlockShield? blockShield;
    private int lastShipId;
    private float firstChargeTime;
    private float chargeTime;
    private float chargeElapsed;
    private bool isOn;

    /// <summary>Whether the skill charges the shield. Then, this bar is empty while the shield is full.</summary>
    internal bool chargeToShield { get; set; }

    public void SetSkillProgress(float percent)
    {
        SkillFull?.SetActive(percent >= NearlyFullPercent);
        chargeRenderer?.ShaderValues.SetFloat(BarShaderValueNames.Progress, percent * 0.01f);
    }

    protected override void OnCreated()
    {
        chargeRenderer = SkillCharge?.GetComponent<Renderer>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.SetSkillCharge, OnSetSkillCharge);
        SetSkillProgress(0);
        SkillChargeBg?.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!isOn)
            return;
        // Returns before time is added, so charging later resumes from the elapsed time it had,
        // although the bar shows 0 meanwhile.
        if (chargeToShield && blockShield is not null && blockShield.IsMax())
        {
            SetSkillProgress(0);
            return;
        }

        chargeElapsed += Time.Delta;
        var length = firstChargeTime > 0 ? firstChargeTime : chargeTime;
        if (chargeElapsed < length)
        {
            SetSkillProgress(chargeElapsed / length * FullPercent);
            return;
        }

        SetSkillProgress(FullPercent);
        // Carries the overshoot into the next charge: 5.02 s of a 5 s charge leaves 0.02 s.
        chargeElapsed -= length;
        firstChargeTime = 0;
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.SetSkillCharge, OnSetSkillCharge);

    private void OnSetSkillCharge(object?[]? args)
    {
        var row = PlayerShipWeaponDictionary.GetParam(args.Read<int>(0, MyGlobalEventType.SetSkillCharge));
        // The namespace is needed because the field SkillCharge hides the type of that name.
        var charge = Proj_pavik.SkillCharge.Parse(args, MyGlobalEventType.SetSkillCharge, row);
        isOn = charge is not null;
        SkillChargeBg?.SetActive(isOn);
        if (charge is not null)
        {
            blockShield = StageDataManager.RuntimePlayer?.GetPlayerBlockShield();
            firstChargeTime = charge.FirstChargeSeconds;
            chargeTime = charge.RechargeSeconds;
            // A charge implies a row, as Parse returns null without one. Otherwise the elapsed
            // time is kept: 3 s stay 3 s, measured against the new durations.
            if (charge.RestartsOnWeaponChange || row!.ShipId != lastShipId)
            {
                SetSkillProgress(0);
                chargeElapsed = 0;
                lastShipId = row!.ShipId;
            }
        }

        // While the bar is on, the next OnFrame shows the sign again if the charge has reached 92
        // percent.
        SkillFull?.SetActive(false);
    }
}
