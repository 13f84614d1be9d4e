namespace Proj_pavik;

/// <summary>A ranked match.</summary>
[StandIn("battle modes")]
public sealed class Model18Control : ModelBaseControl<Model18Control>
{
    // Nobody flies yet.
    public override void InitModel() { }

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.Level_Changed, static args => PvpMatchControl.I.UpdateMyFireLv(args.Read<int>(0, MyGlobalEventType.Level_Changed)));
    }

    private protected override void Prepare(RunTimeShip_P ship) => ship.AddOnHPPrecentChangeListener(static percent =>
    {
        if (PvpMatchControl.I.IsOnGaming)
            PvpMatchControl.I.UpdateMyShipHp(percent);
    });
}
