/*
 * Keeps a list of callbacks for each protocol id, in one dictionary that all the methods here
 * share through PerGame. RegisterDefaultActions fills it with the readers from GetAnswerHandler,
 * and other code can add or remove its own callbacks beside them. GetResponseActions hands out the
 * list for an id; nothing here calls the callbacks.
 */
namespace Ferrox.Net;

/// <summary>The callbacks for the answers to <see cref="HttpManager.Send"/>.</summary>
public static partial class HttpNetAcion
{
    private static Dictionary<int, List<Action<string>>> AnswerHandlers => PerGame<Dictionary<int, List<Action<string>>>>.Instance;

    /// <param name="answer">Gets the whole text of the answer, even if it reports an error. If it was added several times, it is called several times.</param>
    public static void SetResponseActcion(int protocolId, Action<string> answer)
    {
        if (!AnswerHandlers.TryGetValue(protocolId, out var answers))
        {
            answers = [];
            AnswerHandlers.Add(protocolId, answers);
        }

        answers.Add(answer);
    }

    public static void RemoveResponseActcion(int protocolId, Action<string> answer)
    {
        if (!AnswerHandlers.TryGetValue(protocolId, out var answers))
        {
            CLog.NetLog("NetHtpp:移除失败，集合为空");
            return;
        }

        // Runs backwards so that RemoveAt does not shift entries still to be checked; each
        // duplicate is removed. Delegates are equal if they have the same method and target. The
        // list stays even when empty.
        for (var i = answers.Count - 1; i >= 0; i--)
        {
            var isSame = answers[i] == answer;
            CLog.NetLog($"action == handList[i]:{isSame}");
            if (isSame)
                answers.RemoveAt(i);
        }
    }

    /// <summary>
    /// Returns the live list, not a copy, so adding or removing a callback while looping over it
    /// with foreach breaks the loop.
    /// </summary>
    public static IReadOnlyList<Action<string>>? GetResponseActions(int protocolId)
    {
        if (AnswerHandlers.TryGetValue(protocolId, out var answers))
            return answers;
        CLog.Warning($"NetHtpp:协议号{protocolId} 没有找到相应的处理函数了");
        return null;
    }

    internal static void RegisterDefaultActions()
    {
        // Protocols without a reader get one that does nothing. A second run without
        // ClearAnswerHandlers would add each reader twice.
        for (var protocol = HttpProtocolType.Heart; protocol <= HttpProtocolType.LoginForcedBind; protocol++)
            SetResponseActcion((int)protocol, GetAnswerHandler(protocol));
    }

    internal static void ClearAnswerHandlers() => AnswerHandlers.Clear();
}
