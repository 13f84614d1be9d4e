namespace Proj_pavik;

/// <summary>A match for survival.</summary>
[StandIn("battle modes")]
public sealed class Model20Control : ModelBaseControl<Model20Control>
{
    // Nobody flies yet.
    public override void InitModel() { }

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.Level_Changed, static args => PvpMatchControl.I.SurUpdateMyFireLv(args.Read<int>(0, MyGlobalEventType.Level_Changed)));
    }

    public override void MakeReady(Mission? mission) => StageConstData.InterpereItemDrop = ConfigMgr.Instance.constSettingConfig.SurPvpInterpereDrop;

    public override void HearShip(EventEnum happened) => PvpMatchControl.I.TriggerEventListener(happened);

    private protected override void Prepare(RunTimeShip_P ship) => ship.AddOnHPPrecentChangeListener(static percent =>
    {
        if (PvpMatchControl.I.IsOnGaming)
            PvpMatchControl.I.SurUpdateMyShipHp(percent);
    });
}
