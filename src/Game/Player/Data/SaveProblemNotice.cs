using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Tells the player of problems with the saved record, such as damage, or that nothing is saved: while the game loads, and again at home.</summary>
internal static class SaveProblemNotice
{
    private const float SecondsToRead = 5;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>Calls next at once if there is nothing to tell; otherwise after the player had time to read the message in the loading window.</summary>
    public static void ShowBeforeContinuing(Action next)
    {
        if (CloudSaveManager.Instance.ProblemNoticeKey.Length == 0)
            next();
        else
            UpdateManager.Instance.StartRoutine(ShowThenContinue(next));
    }

    /// <summary>Shows the message at home until the player closes it.</summary>
    public static void ShowAtHomeIfNeeded()
    {
        var record = CloudSaveManager.Instance;
        if (record.ProblemNoticeKey.Length == 0)
            return;
        UIModule.Show<UniversalTipUI>(FerroxLang.Get(record.ProblemNoticeKey), "Confirm", null);
        record.ProblemNoticeKey = "";
    }

    private static IEnumerator ShowThenContinue(Action next)
    {
        if (UIModule.GetUI<EnterGameUI>() is { isInstance: true } window)
            window.ShowNotice(FerroxLang.Get(CloudSaveManager.Instance.ProblemNoticeKey));
        yield return Wait.RealSeconds(SecondsToRead);
        next();
    }
}
