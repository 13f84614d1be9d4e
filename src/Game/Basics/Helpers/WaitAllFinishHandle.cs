namespace Proj_pavik;

/// <summary>Calls back once when as many jobs as expected have reported; hand <see cref="UpdateNum"/> to each.</summary>
public sealed class WaitAllFinishHandle(Action? callback, int targetNum, int currentNum = 0)
{
    public int TargetNum = targetNum;
    public int CurrentNum = currentNum;
    private Action? callback = callback;

    public void UpdateNum()
    {
        CurrentNum++;
        if (CurrentNum == TargetNum)
            callback?.Invoke();
    }

    public void ReSetCallBack(Action? newCallback) => callback = newCallback;
}
