using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Tells the player what has become of the record, such as damage, or that nothing is saved: while the game loads, and again at home.</summary>
internal static class RecordNews
{
    private const float SecondsToRead = 5;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    /// <summary>Goes on at once, or when there was time to read what the loading window tells.</summary>
    public static void TellFirst(Action next)
    {
        if (CloudSaveManager.Instance.News.Length == 0)
            next();
        else
            UpdateManager.Instance.StartRoutine(Tell(next));
    }

    /// <summary>Stays until the player closes it.</summary>
    public static void TellAtHome()
    {
        var record = CloudSaveManager.Instance;
        if (record.News.Length == 0)
            return;
        Windows.Show<UniversalTipUI>(FerroxLang.Get(record.News), "Confirm", null);
        record.News = "";
    }

    private static IEnumerator Tell(Action next)
    {
        if (Windows.GetUI<EnterGameUI>() is { isInstance: true } window)
            window.ShowNotice(FerroxLang.Get(CloudSaveManager.Instance.News));
        yield return Wait.RealSeconds(SecondsToRead);
        next();
    }
}
