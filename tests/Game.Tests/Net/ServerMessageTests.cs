/*
 * Pins the bytes of messages exchanged with the server, so that a changed field number or field
 * type is noticed. The first test writes each message and reads the bytes back; the second reads
 * encodings that the game itself wouldn't write and checks how they are written again. ToHex and
 * ParseHex convert between messages and hex text separated by spaces. The cases cover field kinds
 * and not every message.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbCore;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.Game.Tests;

public sealed class ServerMessageTests
{
    /// <summary>
    /// Protobuf extends a negative int32 to 64 bits and writes seven bits per byte, so -1 takes ten
    /// bytes.
    /// </summary>
    private const string EncodedMinusOne = "FF FF FF FF FF FF FF FF FF 01";

    /// <summary>
    /// A tag is the field number times 8 plus the wire type. In "08 EC 07 90 03 EB 07", 08 is field
    /// 1 as a varint, EC 07 is 0x6C + 7 * 128 = 1004, and 90 03 is 400, which is field 50. Repeated
    /// numbers share one tag and a length, repeated messages have a tag each, and a map entry is a
    /// small message with the key in field 1 and the value in field 2. "12 00" is a field that is
    /// present but empty.
    /// </summary>
    [Fact]
    public void MessagesAreEncodedAsTheServerExpects()
    {
        (IMessage Message, string Bytes)[] cases =
        [
            (new PbPacket { Cmd = 100 }, "08 64"),
            (new PbPacket { Cmd = 1004, Route = 1003 }, "08 EC 07 90 03 EB 07"),
            (new PbPacket { Route = 1000 * (int)PbGateRoute.Match }, "90 03 80 C0 3E"),
            (new PbPacket { Error = (int)errcode.Ss }, "18 " + EncodedMinusOne),
            (new PbPlayerBrief { Extra = "ab", ParamInt = { 1, 2 } }, "92 03 02 61 62 E2 03 02 01 02"),
            (new PbPlayerAnalysis { LoginDaysAcc = 0 }, "12 00"),
            (new PbTaskEntity { TaskPg = { new PbTaskPg { Type = 1 }, new PbTaskPg { Type = 2 } } }, "AA 01 02 08 01 AA 01 02 08 02"),
            (new PbPlayerSign { Ext = new PbSignExt() }, "12 00"),
            (new PbSignExt { SignId = 5 }, "10 05"),
            (new PbGameProduct { NextBuyRefreshRemainMs = 1 }, "80 02 01"),
            (new PbChatMsg { Type = (int)PbChatType.ChatPublic }, "90 03 01"),
            (new PbPartyTechCondition { Params = { 3, 300, 1 } }, "1A 04 03 AC 02 01"),
            (new PbPartyToplistItem { Ext = { [1] = 5 } }, "1A 04 08 01 10 05"),
            (new PbPartyFunding { Send = true }, "38 01"),
            (new SC_SYS_HEARTBEAT { ServerTime = 1_700_000_000_123 }, "08 FB D0 95 FF BC 31"),
            (new CS_UPDATE_STAGE { Id = 1, Data = "a" }, "08 01 1A 01 61"),
            (new CS_TREASURE_OPEN { Mode = (int)PbTreasureOpenMode.TomVideoAds }, "10 " + EncodedMinusOne),
            (new CS_TASK_GET_LIST { ActivityId = 3, GroupId = 2 }, "08 03 90 03 02"),
            (new SC_TASK_REMOVE_NTF { Uids = { 1, 2 }, ActivityId = 5 }, "0A 02 01 02 10 05"),
            (new CS_ACHIEVEMENT_CLAIM { Type = 1, Id = 5 }, "08 01 10 05"),
            (new SC_CHAT_LOGIN_COMPLETE { JoinPartyState = (int)PbPlayerJoinPartyState.PlayerPartyOff }, "08 0A"),
            (new CS_SOCIAL_MAIL_LIST { Count = 50 }, "10 32"),
            (new CS_SOCIAL_MAIL_READ { Id = { 5 } }, "0A 01 05"),
            (new CS_RELATION_LIST { Tag = { 1, 2 } }, "0A 02 01 02"),
            (new CS_RELATION_CMD { Cmd = (PbRelationCmd)42 }, "08 2A"),
            (new SC_PARTY_QUIT { QuitTime = 1 }, "10 01"),
            (new SC_PARTY_FUNDING_END { ItemId = 1, Num = 2, Id = 3 }, "08 01 10 02 18 03"),
            (new SC_MATCH_PLAYER_LOGIN { State = (PLayerStateEnum)9 }, "10 09"),
            (new CS_MATCH_APPLY { MatchBoundaryMap = { [0] = new PlayerMatchBoundary() } }, "3A 02 12 00"),
            (new PbMergeItemEntity { StoveFeature = new PbStoveFeature() }, "A2 06 00"),
        ];
        foreach (var (message, bytes) in cases)
        {
            // The message stands in both tuples so that a failure names the case.
            Assert.Equal((message, bytes), (message, ToHex(message)));
            // Reading back catches a field that is written but not restored to the same value.
            Assert.Equal(message, ParseHex(message, bytes));
        }
    }

    /// <summary>
    /// Numbers sent one by one are read and then written packed. Of two map entries with key 1 the
    /// later one wins, so 6 replaces 5. Two parts of one nested message are merged. In the last
    /// case field 1 is unknown to PbSignExt: it is kept, but moves behind the known field 2.
    /// </summary>
    [Fact]
    public void OtherEncodingsAreReadAndUnknownFieldsKept()
    {
        (IMessage Kind, string Received, string Kept)[] cases =
        [
            (new PbPacket(), "38 01 38 02", "3A 02 01 02"),
            (new PbPartyTechCondition(), "18 03 18 AC 02 18 01", "1A 04 03 AC 02 01"),
            (new PbPartyToplistItem(), "1A 04 08 01 10 05 1A 04 08 01 10 06", "1A 04 08 01 10 06"),
            (new PbContact(), "5A 02 08 01 5A 02 18 02", "5A 04 08 01 18 02"),
            (new PbSignExt(), "08 05 10 01", "10 01 08 05"),
        ];
        foreach (var (kind, received, kept) in cases)
            Assert.Equal(kept, ToHex(ParseHex(kind, received)));
    }

    /// <summary>
    /// Protobuf's JSON form puts 64-bit numbers in quotes, as in the id, but not 32-bit ones like
    /// the index, and leaves out fields with default values.
    /// </summary>
    [Fact]
    public void TheLogShowsWhatAMessageSays()
        => Assert.Equal(
            """{ "index": 1, "mail": [ { "id": "5", "title": "Hello" } ] }""",
            new SC_SOCIAL_MAIL_LIST { Index = 1, Mail = { new PbMailEntity { Id = 5, Title = "Hello" } } }.ToString());

    /// <summary>
    /// BitConverter puts a hyphen between the bytes, which becomes the space used in the cases.
    /// </summary>
    private static string ToHex(IMessage message) => BitConverter.ToString(message.ToByteArray()).Replace('-', ' ');

    /// <summary>
    /// Only the type of kind matters: its parser returns a new object and leaves the given one
    /// empty.
    /// </summary>
    private static IMessage ParseHex(IMessage kind, string bytes) => kind.Descriptor.Parser.ParseFrom(Convert.FromHexString(bytes.Replace(" ", "")));
}
