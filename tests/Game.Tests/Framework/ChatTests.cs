/*
 * Checks that AIMgr.Instance keeps returning the component it gave first, while a second AIMgr
 * added to another scene object is dead as soon as AddComponent returns.
 */
namespace Pavik.Game.Tests;

public sealed class ChatTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstChatManagerStaysAndASecondIsRemoved()
    {
        var first = AIMgr.Instance;
        var second = new SceneObject("other").AddComponent<AIMgr>();
        Assert.Equal((true, false), (first.IsAlive(), second.IsAlive()));
        Assert.Same(first, AIMgr.Instance);
    }
}
