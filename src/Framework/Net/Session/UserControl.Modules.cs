/*
 * Keeps the player's modules as the server last sent them, as raw protobuf bytes under the
 * module's name. GetModule answers from this table or sends a request; OnModuleUpdateNtf later
 * fills the table and raises one event for each module received. Notices about entities and Ext do
 * not touch the table and are only passed on as events.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using Ferrox.Net;
using Google.Protobuf;

namespace CommonGameModule.User;

/// <content>The player's data on the server, which is divided into modules.</content>
public sealed partial class UserControl
{
    private IReadOnlyDictionary<string, ByteString> moduleData = new Dictionary<string, ByteString>();

    /// <returns>The module's data. If the server has not sent it yet, this is null, and the module is requested; its event reports the arrival.</returns>
    public ByteString? GetModule(ModuleNameType module)
    {
        var name = module.ToString();
        if (moduleData.TryGetValue(name, out var data))
            return data;
        NetHelper.Send(new CS_MODULE_GET { Name = { name } });
        return null;
    }

    public void OnModuleUpdateNtf(SC_MODULE_UPDATE_NTF notice)
    {
        moduleData = notice.Module.ToDictionary();
        if (moduleData.TryGetValue(nameof(ModuleNameType.player_basic), out var basic))
            playerBasic = PbPlayerBasic.Parser.ParseFrom(basic);
        // The events come last, so that a listener that calls GetModule or reads playerBasic
        // already sees the new data.
        foreach (var (name, data) in notice.Module)
            CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_ModuleData + name, data);
    }

    public void OnModuleEntityUpdateNtf(SC_MODULE_ENTITY_UPDATE_NTF notice)
        => SendModuleEvent("收到实体更新消息", GlobalEventType.CommonGameModule_ModuleEnitiy, notice.Name, notice);

    public void OnModuleEntityRemoveNtf(SC_MODULE_ENTITY_REMOVE_NTF notice)
        => SendModuleEvent("收到实体移除消息", GlobalEventType.CommonGameModule_ModuleEnitiyRemove, notice.Name, notice);

    public void OnModuleExtUpdateNtf(SC_MODULE_EXT_UPDATE_NTF notice)
        => SendModuleEvent("收到Ext更新消息", GlobalEventType.CommonGameModule_ModuleExtUpdate, notice.Name, notice);

    /// <summary>
    /// The module's name is appended to the key, so a listener subscribes to the notices of one
    /// module and gets the whole notice as its argument.
    /// </summary>
    private static void SendModuleEvent(string text, string key, string module, IMessage notice)
    {
        CLog.LogByColor(RedactedMessageText.LogColor, text, module);
        CommonMsgDispatcher.SendMessage(key + module, notice);
    }
}
