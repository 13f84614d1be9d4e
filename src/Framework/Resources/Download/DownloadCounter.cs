namespace Ferrox.Download;

/// <summary>Measures the download speed over the last seconds.</summary>
public sealed class DownloadCounter
{
    // One node for each update interval, the oldest first.
    private readonly List<DownloadCounterNode> nodes = [];
    private float measuredSeconds;
    private float secondsUntilUpdate;

    public DownloadCounter(float updateInterval, float recordInterval)
    {
        UpdateInterval = updateInterval;
        RecordInterval = recordInterval;
    }

    /// <summary>Real seconds between two calculations of the speed. Setting it restarts the measurement.</summary>
    public float UpdateInterval
    {
        get;
        set
        {
            field = value > 0 ? value : throw new FerroxException("Update interval is invalid.");
            Reset();
        }
    }

    /// <summary>Real seconds over which the speed is measured. Setting it restarts the measurement.</summary>
    public float RecordInterval
    {
        get;
        set
        {
            field = value > 0 ? value : throw new FerroxException("Record interval is invalid.");
            Reset();
        }
    }

    /// <summary>The speed in bytes per second.</summary>
    public float CurrentSpeed { get; private set; }

    public void RecordDownloadedLength(int deltaLength)
    {
        if (deltaLength < 1)
            return;
        if (nodes is not [.., var last] || last.ElapseSeconds >= UpdateInterval)
        {
            last = new DownloadCounterNode();
            nodes.Add(last);
        }

        last.DownloadedLength += deltaLength;
    }

    public void Update(float elapsed, float realElapsed)
    {
        if (nodes.Count == 0)
            return;
        measuredSeconds = Math.Min(measuredSeconds + realElapsed, RecordInterval);
        secondsUntilUpdate -= realElapsed;
        foreach (var node in nodes)
            node.ElapseSeconds += realElapsed;
        nodes.RemoveAll(node => node.ElapseSeconds >= RecordInterval);
        if (nodes.Count == 0)
        {
            Reset();
            return;
        }

        if (secondsUntilUpdate > 0)
            return;
        CurrentSpeed = measuredSeconds > 0 ? nodes.Sum(static node => (float)node.DownloadedLength) / measuredSeconds : 0;
        secondsUntilUpdate += UpdateInterval;
    }

    public void Shutdown() => Reset();

    private void Reset()
    {
        nodes.Clear();
        CurrentSpeed = measuredSeconds = secondsUntilUpdate = 0;
    }
}
