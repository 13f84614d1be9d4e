namespace Ferrox;

/// <summary>Creates chats. The first such component is kept through all scenes of a game, and further ones remove themselves.</summary>
public sealed class AIMgr : Component
{
    private static AIMgr? keptInstance;

    private readonly List<AIChat> chats = [];

    public static AIMgr Instance => PersistentComponent<AIMgr>.Instance;

    public AIChat CreateAIChat()
    {
        var chat = new AIChat();
        chats.Add(chat);
        return chat;
    }

    /// <summary>Does nothing, because chats are kept as long as this component.</summary>
    public void CloseChat(AIChat chat) { }

    protected override void OnCreated()
    {
        if (keptInstance.IsAlive())
        {
            Log.Warning("场景里面有多个AIMgr，删除后创建的一个");
            SceneObject.Destroy();
            return;
        }

        keptInstance = this;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        GameLifetime.DestroyAtEnd(SceneObject);
    }
}
