/*
 * Hands server messages directly to the handlers that NetAction keeps by message id, and checks
 * what arrives in player modules, in UserControl and in synchronised texts. Two private classes
 * take the receiving side: Treasure records each callback it gets, and Note holds one text under
 * key 5. No socket is involved and the handlers run inside the call, so an assertion can follow a
 * message at once. The constructor has to fill the handler table before a test sends anything.
 */
using CommonGameModule;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.User;
using Ferrox.Net;
using Google.Protobuf;

namespace Pavik.Game.Tests;

public sealed class PlayerModuleTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly NetAction messageHandlers = new();

    public PlayerModuleTests() => messageHandlers.InitAction();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AModuleHearsOfItsOwnChangesOnly()
    {
        var treasure = new Treasure();
        PbPlayerModuleControl.I.RegisterModule(treasure);
        // The second object has the same ModelName, so it is refused with one logged error and the
        // first one stays registered.
        PbPlayerModuleControl.I.RegisterModule(new Treasure());
        Assert.EndsWith("模组注册重复:player_treasure", Assert.Single(game.Errors));
        Assert.Same(treasure, PbPlayerModuleControl.I.GetModel<Treasure>());

        ReceiveMessage(9000, new SC_MODULE_UPDATE_NTF
        {
            Module = { ["player_treasure"] = CreateNickData("all"), ["player_mail"] = CreateNickData("mail"), ["player_basic"] = CreateNickData("Ann") },
        });
        // The same four messages go to both names. Treasure may record only its own, and the
        // second 9001 carries no Entity, so it must add no record.
        foreach (var name in new[] { "player_treasure", "player_mail" })
        {
            ReceiveMessage(9001, new SC_MODULE_ENTITY_UPDATE_NTF { Name = name, Entity = CreateNickData("one") });
            ReceiveMessage(9001, new SC_MODULE_ENTITY_UPDATE_NTF { Name = name });
            ReceiveMessage(9002, new SC_MODULE_ENTITY_REMOVE_NTF { Name = name, RemoveKey = "7" });
            ReceiveMessage(9003, new SC_MODULE_EXT_UPDATE_NTF { Name = name, Ext = CreateNickData("rest") });
        }

        Assert.Equal(["all", "one", "7", "rest"], treasure.RecordedUpdates);
        Assert.Equal("Ann", UserControl.I.nick);
        Assert.NotNull(UserControl.I.GetModule(ModuleNameType.player_mail));
        // A 9000 message replaces the whole set of modules: an empty one removes the mail module
        // received before.
        ReceiveMessage(9000, new SC_MODULE_UPDATE_NTF());
        Assert.Null(UserControl.I.GetModule(ModuleNameType.player_mail));
        // Only Avatar is set here, so the nick from the earlier message has to survive; an update
        // merges fields and doesn't replace the object.
        ReceiveMessage(9101, new SC_PLAYER_BASIC_UPDATE_NTF { Data = new PbPlayerBasic { Avatar = "A1" } });
        Assert.Equal(("Ann", "A1"), (UserControl.I.nick, UserControl.I.avatar));
    }

    [Fact]
    public void OfflineChangesCountUntilTheServerConfirmsThem()
    {
        var note = new Note();
        PlayerSncControl.I.OnInit();
        PlayerSncControl.I.AddManager(note);
        var texts = new SC_MODULE_UPDATE_NTF
        {
            Module = { ["player_snc"] = new PbPlayerSNC { Data = { [5] = new PbSNCEntity { Id = 5, Data = "the server's" } } }.ToByteString() },
        };
        note.OnSaveData("first");
        note.OnSaveData("second");
        // Two saves are still unconfirmed, so the server's text for key 5 must not overwrite
        // "second".
        ReceiveMessage(9000, texts);
        Assert.Equal("second", note.Data);
        // One confirmation for key 5 covers both saves. After it the same 9000 message is
        // accepted.
        ReceiveMessage(1025, new SC_UDPATE_SNC { Key = 5 });
        ReceiveMessage(9000, texts);
        Assert.Equal("the server's", note.Data);
        // This module has no entry for key 5, which clears the text instead of leaving the last
        // one.
        ReceiveMessage(9000, new SC_MODULE_UPDATE_NTF { Module = { ["player_snc"] = ByteString.Empty } });
        Assert.Equal("", note.Data);
    }

    private static ByteString CreateNickData(string nick) => new PbPlayerBasic { Nick = nick }.ToByteString();

    private void ReceiveMessage(ushort id, IMessage message) => messageHandlers.actionList[id](new Message(id, 0, message, null));

    /// <summary>
    /// All three type arguments are PbPlayerBasic, so whole modules, entities and extensions can
    /// each carry a recognisable word in Nick.
    /// </summary>
    private sealed class Treasure : PbPlayerModuleBase<PbPlayerBasic, PbPlayerBasic, PbPlayerBasic>
    {
        public List<string> RecordedUpdates { get; } = [];

        public override string ModelName => "player_treasure";

        public override void OnModuleData(PbPlayerBasic module) => RecordedUpdates.Add(module.Nick);

        public override void OnEntityUpdate(PbPlayerBasic entity) => RecordedUpdates.Add(entity.Nick);

        public override void OnEntityRemove(string key) => RecordedUpdates.Add(key);

        public override void OnExtUpdate(PbPlayerBasic ext) => RecordedUpdates.Add(ext.Nick);
    }

    private sealed class Note : IPlayerSncDataManager
    {
        public override int DataKey => 5;

        public override string Data { get; set; } = "";

        public override void OnSncData() { }

        public override void SaveData() { }
    }
}
