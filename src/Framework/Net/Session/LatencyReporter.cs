using CommonGameModule.Login;
using VexaSDK.NewReport.JsonProperties;

namespace CommonGameModule.User;

/// <summary>Reports once to the statistics how fast the server answers this player.</summary>
internal sealed class LatencyReporter
{
    private const int RequiredSampleCount = 10;
    private readonly List<int> samples = new(RequiredSampleCount);
    private bool isReportSent;

    /// <param name="milliseconds">How long the server took for one answer.</param>
    public void AddSample(int milliseconds)
    {
        if (samples.Count < RequiredSampleCount)
        {
            samples.Add(milliseconds);
            return;
        }

        if (isReportSent)
            return;
        isReportSent = true;
        samples.Sort();
        // The average leaves out the three fastest and the three slowest samples.
        var mean = (int)samples[3..7].Average();
        var user = (AppUserManager.Instance.LoginProcedure as LoginProcedureBase)?.SdkUser;
        ReportManager.Instance.OnNewEvent(new tcp_delay { login_uid = user?.userId, login_delaytime = mean });
    }
}
