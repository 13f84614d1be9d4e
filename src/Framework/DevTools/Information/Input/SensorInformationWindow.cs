namespace CommonGameModule.Debugger;

/// <summary>Shows a sensor of the device, with buttons that switch it on and off. The measured values are shown while the sensor is on.</summary>
public abstract class SensorInformationWindow(InformationSection section, Func<DeviceSensor> find) : InformationWindow(section)
{
    protected static IEnumerable<InformationRow> CreateSensorValueRows(Func<DeviceSensor> find, params string[] titles)
        => titles.Select(title => new InformationRow(title, () => find() is { IsOn: true } sensor ? sensor[title] : null));

    protected sealed override void DrawContent(InformationSection section)
    {
        using (Gui.BeginRow())
        {
            if (Gui.Button("Enable", size: SmallButtonSize))
                SetSensorEnabled(isOn: true);
            if (Gui.Button("Disable", size: SmallButtonSize))
                SetSensorEnabled(isOn: false);
        }

        base.DrawContent(section);
    }

    private void SetSensorEnabled(bool isOn)
    {
        find().IsOn = isOn;
        RequestRefresh();
    }
}
