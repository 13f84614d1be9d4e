/*
 * Loads the keywords and then the project setting in a routine that Init starts, and calls
 * FinishInit last, so the end of initialization waits for both.
 */
using System.Collections;

namespace Ferrox;

/// <summary>The first module to start: it reads what every later load goes by.</summary>
public sealed class VersionMondule : FerroxModule
{
    public override int Priority => ModulePriority.VersionMondule;

    public override void Init(object[] args)
    {
        if (IsInitialized)
            FinishInit();
        else
            UpdateManager.Instance.StartRoutine(Read());
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    /// <summary>
    /// Clearing the flag makes the next Init read everything again instead of finishing at once.
    /// </summary>
    public override void Shutdown() => IsInitialized = false;

    private IEnumerator Read()
    {
        yield return KeywordEncryption.LoadKeywords();
        yield return AppSetting.LoadProjectSetting();
        CLog.FrameworkLog("初始化VersionMondule完成");
        FinishInit();
    }
}
