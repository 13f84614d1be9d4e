namespace Proj_pavik;

/// <summary>One thing that a load waits for.</summary>
/// <param name="name">For the log.</param>
/// <param name="begin">Gets what is to be called once the step is done.</param>
/// <param name="report">Hears once that it is.</param>
internal sealed class LoadStep(string name, Action<Action> begin, Action report)
{
    public string Name => name;

    public bool IsDone { get; private set; }

    public bool IsUnderWay { get; private set; }

    /// <summary>The next step begins only when this one and all before it are done.</summary>
    public bool EndsPart { get; set; }

    /// <summary>The game goes on without what a step has failed to bring.</summary>
    public void Begin()
    {
        IsUnderWay = true;
        try
        {
            begin(End);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"a load, at {name}");
            End();
        }
    }

    private void End()
    {
        if (IsDone)
            return;
        (IsDone, IsUnderWay) = (true, false);
        report();
    }
}
