namespace Proj_pavik;

/// <summary>Waits for a number of jobs: each calls <see cref="UpdateNum"/> when it is done, and after the last one the callback is called once.</summary>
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
