using CommonGameModule.Login;
using VexaSDK.NewReport.JsonProperties;

namespace CommonGameModule.User;

/// <summary>Tells the statistics once how fast the server answers this player.</summary>
internal sealed class LatencyReport
{
    private const int Samples = 10;
    private readonly List<int> samples = new(Samples);
    private bool isSent;

    /// <param name="milliseconds">That one answer took.</param>
    public void Add(int milliseconds)
    {
        if (samples.Count < Samples)
        {
            samples.Add(milliseconds);
            return;
        }

        if (isSent)
            return;
        isSent = true;
        samples.Sort();
        // Without the three fastest and the three slowest.
        var mean = (int)samples[3..7].Average();
        var user = (AppUserManager.Instance.LoginProcedure as LoginProcedureBase)?.SdkUser;
        ReportManager.Instance.OnNewEvent(new tcp_delay { login_uid = user?.userId, login_delaytime = mean });
    }
}
