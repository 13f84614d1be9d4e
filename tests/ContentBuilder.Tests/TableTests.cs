/*
 * Builds small sets of game tables, written as scripts, and checks either the text that the build
 * writes or the mistake that it prints. The constructor lays down a valid base set; a test then
 * adds files to it or replaces some of them, and only after that calls Build, because the build
 * reads the folder as it is at that moment. Expected mistakes consist of a path, mostly a line
 * number, and a message. One test skips the build and reads the source tree to see what a table
 * depends on.
 */
namespace Pavik.ContentBuilder.Tests;

public sealed class TableTests : IDisposable
{
    /// <summary>
    /// Relative to the source folder and written with forward slashes, which is why the tests turn
    /// the backslashes of printed paths round before they compare.
    /// </summary>
    private const string TablesFolder = "bundles/data/tables";

    private readonly TemporaryContentFolder content = new();

    /// <summary>
    /// The base set has to build without a mistake, since most failing tests expect a single
    /// printed line. It supplies what the names in the tests refer to: item 1001, the text Gold,
    /// the sprite Coin, the picture Title and the template Shots/Fan. Item 7 is missing on purpose:
    /// the effect with key 102 holds "7" and still passes, because the names cover only the values
    /// of key 401. The words entry for 'STRItem 7' only adds 'blue box' to the message about that
    /// missing item.
    /// </summary>
    public TableTests() => content
        .AddFile("bundles/data/shared.js", """
            const rare = 3;
            const words = { 'STRItem 7': 'blue box' };
            const named = list => new Proxy(list, { get: (all, name) => all[name] ?? fail(name) });
            const fail = name => { throw new Error(`there is no '${name}'`); };
            const item = named({ gold: 1001 });
            """)
        .AddFile("bundles/data/ranges.shared.js", "const range = (first, last) => Array.from({ length: last - first + 1 }, (_, i) => first + i);")
        .AddFile($"{TablesFolder}/STRItem.texts", "Gold\n  en: Gold\n  zh_cn: 金币\n")
        .AddFile("bundles/UIAtlas/Common/bundle.xml", "<SpriteAtlas/>")
        .AddFile("bundles/UIAtlas/Common/Coin.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><rect width='9' height='9'/></svg>")
        .AddFile("bundles/data/config/MLanguageImageConfig.json", "{ \"Datas\": [{ \"id\": \"Title\", \"en\": [\"Coin\"], \"zh_cn\": [\"Coin\"] }] }")
        .AddFile("bundles/Shots/Fan.prefab.xml", "<Object/>")
        .AddFile($"{TablesFolder}/STRItem.table.js", """
            export const names = { Name: "text", Sprite: "sprite", "ItemEffectArray:401.values": ["STRItem", null] };
            export default [{
              id: item.gold, Name: "Gold", Sprite: "Coin", Rate: rare,
              ItemEffectArray: [{}, { key: 401, values: ["1001", "5"] }, { key: 102, values: ["7"] }],
            }];
            """);

    public void Dispose() => content.Dispose();

    [Fact]
    public void TableRowsAreWrittenOnePerLine()
    {
        // Three shapes of script are covered: a list gives one line for each row, a script that
        // exports nothing gives an empty text, and a single object counts as one row.
        content.AddFile($"{TablesFolder}/TipInfo.table.js", "export default [1, 2].map(id => ({ id, tipText: `T${id}` }));")
            .AddFile($"{TablesFolder}/ExNPC.table.js", "// Nobody yet")
            .AddFile($"{TablesFolder}/TimerReset.table.js", "export default { id: 1, RedDotKey: RedDotType.Mail };");
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));
        // The run has to stay open until the last LoadTableText, which opens bundles from its
        // content folder.
        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        Assert.Equal("{\"id\":1,\"tipText\":\"T1\"}\r\n{\"id\":2,\"tipText\":\"T2\"}\r\n", LoadTableText("TipInfo"));
        Assert.Equal("", LoadTableText("ExNPC"));
        // The enumeration member is written as its number, here 88 for Mail.
        Assert.Equal("{\"id\":1,\"RedDotKey\":88}\r\n", LoadTableText("TimerReset"));

        static string LoadTableText(string table) => Bundle.Open($"data/tables/{table}.txt.strova3d")!.Load<TextAsset>(table)!.Text;
    }

    /// <summary>
    /// The row in a message is the row's id, not its position, except for "row 2 of the list",
    /// where a null has no id. The names say what a column refers to. A list of names repeats along
    /// the values: with ['STRItem', null], the values 1001, 5, 8, 1 are items at the first and
    /// third place, so 8 is the mistake and 5 is not looked up. A star stands for the value, so
    /// 'text D_*' turns Gold into D_Gold. With "if uiType is 21", row 1 of type 12 is not checked.
    /// </summary>
    [Theory]
    [InlineData("DropPool", "export const names = { itemid: 'STRItem' };\nexport default [\n  { id: 1, itemid: 1001 },\n  { id: 2, itemid: 7 },\n];",
        "(4): error: row 2, itemid: there is no STRItem 7, which stands for 'blue box'")]
    [InlineData("DropPool",
        "export const names = { jumpid: 'DropPool.poolid' };\nexport default [\n  { id: 1, poolid: 20, jumpid: 20 },\n  { id: 2, jumpid: 1 },\n];",
        "(4): error: row 2, jumpid: there is no DropPool.poolid 1")]
    [InlineData("EndlessReward", "export const names = { rewardLst: ['STRItem', null] };\nexport default [{ id: 1, rewardLst: [1001, 5, 8, 1] }];",
        "(2): error: row 1, rewardLst: there is no STRItem 8")]
    [InlineData("Mission", "export const names = { resources: 'STRItem' };\nexport default [{ id: 1, resources: '1001-5-10000;9-5-1;-1' }];",
        "(2): error: row 1, resources: there is no STRItem 9")]
    [InlineData("Stage",
        "export const names = { 'enemyTeamIDs.ChildWaves.EnemyTeamID': 'STRItem' };\n"
        + "export default [{ id: 1, enemyTeamIDs: [{ ChildWaves: [{ EnemyTeamID: 6 }] }] }];",
        "(2): error: row 1, enemyTeamIDs.ChildWaves.EnemyTeamID: there is no STRItem 6")]
    [InlineData("ExEvent",
        "export const names = { 'extrainfo if uiType is 21': ['STRItem', null] };\n"
        + "export default [\n  { id: 1, uiType: 12, extrainfo: ['9'] },\n  { id: 2, uiType: 21, extrainfo: ['8', '5'] },\n];",
        "(4): error: row 2, extrainfo if uiType is 21: there is no STRItem 8")]
    [InlineData("TipInfo", "export const names = { tipText: 'text' };\nexport default [{ id: 1, tipText: 'Silver' }];",
        "(2): error: row 1, tipText: there is no text 'Silver'")]
    [InlineData("BoxRule", "export const names = { TitleKey: 'picture' };\nexport default [{ id: 1, TitleKey: 'Title' }, { id: 2, TitleKey: 'Chest' }];",
        "(2): error: row 2, TitleKey: there is no picture 'Chest'")]
    [InlineData("DailyQuest", "export const names = { name: 'text D_*' };\nexport default [{ id: 1, name: 'Gold' }];",
        "(2): error: row 1, name: there is no text 'D_Gold'")]
    [InlineData("Equipment", "export const names = { icon: 'sprite equip_*' };\nexport default [{ id: 1, icon: 'Coin' }];",
        "(2): error: row 1, icon: there is no sprite 'equip_Coin'")]
    [InlineData("Weapon", "export const names = { Prefab: 'template Shots/*' };\nexport default [{ id: 1, Prefab: 'Fan' }, { id: 2, Prefab: 'Ring' }];",
        "(2): error: row 2, Prefab: there is no template 'Shots/Ring'")]
    [InlineData("TipInfo", "export default [{ id: 1, tipTxt: 'Gold' }];", "(1): error: row 1, tipTxt: the game has no such column")]
    [InlineData("DropPool", "export default [{ id: 1, weight: 2.5 }];", "(1): error: row 1, weight: the game has no such column, or it cannot hold this value")]
    [InlineData("DropPool", "export default [{ id: 1, weight: 2 * {}.much }];",
        "(1): error: row 1, weight: the game has no such column, or it cannot hold this value")]
    [InlineData("DropPool", "export default [{ id: 1, weight: 'much' }];", "(1): error: row 1: A number was expected")]
    [InlineData("TipInfo", "export default [{ id: 1 }, { id: 1 }];", "(1): error: row 1, id: an earlier row has the same id")]
    [InlineData("TipInfo", "export const names = { tip: 'text' };", "(1): error: names: the game has no column 'tip'")]
    [InlineData("Nothing", "export default [{ id: 1 }];", "(1): error: the game has no class 'Nothing' for its rows")]
    [InlineData("Mission", "export const names = { resources: 'STRItem' };\nexport default [{ id: 1, resources: '1001-12.5-10000' }];",
        "(2): error: row 1, resources: '1001-12.5-10000' should be whole numbers")]
    [InlineData("TipInfo", "export const names = { tipText: 'text' };\nexport default range(1, 9).map(id => ({ id, tipText: `Tip_${id}` }));",
        ": error: row 1, tipText: there is no text 'Tip_1'; 8 more alike")]
    [InlineData("TipInfo", "export default [{ id: 1 }, , { id: 2 }];", ": error: row 2 of the list: 'null' should be an object")]
    [InlineData("TipInfo", "export default [{ id: '1' }, { id: '2' }];", ": error: row 1, id: it should be a number; 1 more alike")]
    [InlineData("TipInfo", "export const nmes = { tipText: 'text' };", "(1): error: a table cannot export 'nmes'")]
    [InlineData("TipInfo", "export const names = 'text';", "(1): error: names: should be an object")]
    [InlineData("DropPool",
        "export const demands = { weight: (value = 0, i, values, rows) => value < (values[i - 1] ?? 0) && `less than in ${rows[i - 1].id}` };\n"
        + "export default [{ id: 3, weight: 2 },\n{ id: 4, weight: 2 },\n{ id: 5, itemid: 7 }];",
        "(4): error: row 5, weight: less than in 4")]
    [InlineData("TipInfo", "export const demands = { tip: value => 'wrong' };", "(1): error: demands: the game has no column 'tip'")]
    [InlineData("TipInfo", "export const demands = { tipText: {}.long };", ": error: demands: the demand on tipText is not a function")]
    [InlineData("TipInfo", "while (true);", "(1): error: the script runs too long")]
    [InlineData("TipInfo", "const again = () => again();\nexport default again();", "(1): error: a function of the script calls itself without end")]
    [InlineData("TipInfo", "\nexport default [{ id: 1 ];", "(2): error: ")]
    [InlineData("TipInfo", "export default [{ id: 1,\n tipText: 'Gold',\n 'tipText': 'Gold' }];",
        "(3): error: 'tipText' already has a value in this object, in line 2")]
    [InlineData("TipInfo", "\n\n\nexport default [{ id: gold }];", "(4): error: gold is not defined")]
    [InlineData("TipInfo", "\n\nexport default [{ id: item.silver }];", "(3): error: there is no 'silver'")]
    [InlineData("TipInfo", "const silver = 'silver';\n\nexport default [{ id: item.silver }];", ": error: there is no 'silver'")]
    [InlineData("TimerReset", "export default [\n{ id: 1 },\n{ id: 2, RedDotKey: RedDotType.Mial }];", "(3): error: the game's RedDotType has no 'Mial'")]
    [InlineData("TimerReset", "export default ['Mail', 'Mial'].map((dot, id) => ({ id,\n RedDotKey: RedDotType[dot] }));",
        "(2): error: the game's RedDotType has no 'Mial'")]
    public void AMistakeInATableIsReportedWithItsPlace(string table, string script, string expected)
    {
        // A demand returns a text if a value breaks it and something false otherwise. In the case
        // with ids 3, 4 and 5, the weights are 2, 2 and missing: the missing one defaults to 0,
        // which is less than the 2 before it, so row 5 gets "less than in 4". For the first row,
        // values[-1] is undefined and counts as 0.
        content.AddFile($"{TablesFolder}/{table}.table.js", script);
        // The scripts that loop or call themselves without end must also get here, as a failed
        // build and not as a test that hangs or crashes.
        Assert.False(content.Build());
        // The expected text follows the path directly, so one that begins with ": error" means
        // that no line is given, as for rows made by range(1, 9).map. Mistakes of the same kind
        // share one line: nine missing texts print the first and "8 more alike".
        Assert.StartsWith($"{TablesFolder}/{table}.table.js{expected}", Assert.Single(content.PrintedLines).Replace('\\', '/'));
    }

    [Fact]
    public void ATableDependsOnTheEnumerationsThatItsScriptsUse()
    {
        // ExNPC names only ActType itself; RedDotType reaches it through the shared script,
        // although the table never calls mail. Both must be listed.
        content.AddFile("bundles/data/dots.shared.js", "const mail = () => RedDotType.Mail;")
            .AddFile("bundles/data/ExNPC.table.js", "export default { id: ActType.Piece };");
        // Reading the source tree is enough here, as the dependencies are described by the
        // importer without a build.
        var table = SourceTree.Read(content.SourceFolder).Bundles.SelectMany(static bundle => bundle.Assets).Single(static asset => asset.Name == "ExNPC");
        // The description holds the members with their numbers, so renumbering a member changes
        // it. Cutting at " (None" drops the members of RedDotType, which start with None, and
        // keeps this test independent of them; ActType has no None and is compared in full.
        var facts = table.Importer.DescribeExtraDependencies(table).Split('\n').Select(static line => line.Split(" (None")[0]);
        Assert.Equal(["ActType (Piece, 100) (CallOfShip, 101) (ShipUpstar, 102)", "RedDotType"], facts);
    }

    /// <summary>
    /// Row 5 of DropPool gives coins and is listed under "boxes" with 0.8 a day, below the limit of
    /// 1. Adding row 7 without a source is a mistake in DropPool; covering it with a source of 0.7
    /// brings the sum to 1.5, which is a mistake in the limits instead. A source whose rows give no
    /// coins is refused too.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("{ id: 7, itemid: 1001 }",
        "DropPool.table.js(4): error: row 7, itemid: coins come only from the sources that data/tables/STRItem.table.js lists as 'limits': "
        + "give something else here, or add a source there with what it brings a day")]
    [InlineData("{ id: 7, itemid: 1001 }",
        "STRItem.table.js(3): error: limits: the sources of coins bring 1.5 a day, but the limit is 1: let one of them give less",
        "{ what: 'quests', aDay: 0.7, rows: { 'DropPool.itemid': [6, 9] } }")]
    [InlineData("",
        "STRItem.table.js(6): error: limits: the sources list rows of EndlessReward.rewardLst, but none of these rows gives coins: "
        + "remove them from the sources",
        "{ what: 'quests', rows: { 'EndlessReward.rewardLst': [] } }")]
    [InlineData("", "STRItem.table.js(2): error: limits: The JSON property 'perDay' could not be mapped", "{ what: 'quests', perDay: 1 }")]
    public void LimitedItemsMayComeOnlyFromTheirListedSources(string row, string expected, string source = "")
    {
        // An empty row or source leaves just a trailing comma and a blank line, which adds no
        // element to the list and keeps the line numbers the same. ShipUpLevelConfig consumes
        // coins and is in no source, yet the first case must build: spending is not a way to get
        // them. STRItem.table.js replaces the one of the base set.
        content.AddFile(
                $"{TablesFolder}/DropPool.table.js",
                $"export const names = {{ itemid: 'STRItem' }};\nexport default [\n{{ id: 5, itemid: 1001 }},\n{row}];")
            .AddFile(
                $"{TablesFolder}/ShipUpLevelConfig.table.js",
                "export const names = { consume: ['STRItem', null] };\nexport default [{ id: 1, consume: [1001, 5] }];")
            .AddFile($"{TablesFolder}/STRItem.table.js", $$"""
                export default [{ id: 1001 }];
                export const limits = [{
                  what: "coins", of: [1001], most: 1,
                  sources: [
                    { what: "boxes", aDay: 0.8, rows: { "DropPool.itemid": [5] } },
                    {{source.Replace('\'', '"')}}
                  ],
                }];
                """);
        // An empty expected text means that the build must succeed. This line decides that case,
        // because the comparison below holds for any output when nothing is expected.
        Assert.Equal(expected.Length == 0, content.Build());
        // Only the start of the output is compared, so further mistakes may follow. The path
        // inside a message begins with data/tables and not with bundles, so the replacement leaves
        // it alone.
        Assert.StartsWith(expected, string.Join('\n', content.PrintedLines).Replace('\\', '/').Replace($"{TablesFolder}/", ""));
    }

    /// <summary>
    /// The values become rows with the ids 1, 2, 3 and so on, and the last number is the id of the
    /// row that must be blamed. For example, stepFrom(1) accepts 1, 1, 2, 3 but not 5 in row 5.
    /// With rise(row =&gt; row.id % 2), odd and even rows are compared apart: 5, 6 rises, but 1, 1
    /// does not, so row 4 is wrong. In chain(), a value is the id of the next row, and row 3 leads
    /// back to row 1.
    /// </summary>
    [Theory]
    [InlineData("weight", "must.count", "1, 2, 4", 3)]
    [InlineData("weight", "must.given", "1, undefined", 2)]
    [InlineData("weight", "must.oneOf(0, 5)", "5, undefined, 1", 3)]
    [InlineData("weight", "must.both(must.within(1, 3), must.rise())", "1, 3, 4", 3)]
    [InlineData("weight", "must.rise(row => row.id % 2)", "5, 1, 6, 1", 4)]
    [InlineData("weight", "must.stepFrom(1)", "1, 1, 2, 3, 5", 5)]
    [InlineData("weight", "must.stepFrom(1)", "2", 1)]
    [InlineData("weight", "must.chain()", "2, 3, 1", 3)]
    [InlineData("weight", "must.chain(row => row.id % 2)", "3, 4, -1, 1", 4)]
    [InlineData("weight", "must.endBetweenActs(row => row.id > 1 ? 0.7 : 0)", "21, -1, 3, 21", 4)]
    [InlineData("rewardLst", "must.pairs", "undefined, [], [1, 2], [1, 2, 3]", 4)]
    [InlineData("rewardLst", "must.groups(4)", "[1, 2, 3, 4], [1, 2]", 2)]
    [InlineData("rewardLst", "must.numbers(2)", "[1, 2], undefined", 2)]
    [InlineData("rewardLst", "must.risingPairs", "[10, 7, 30, 2], [30, 7, 30, 8]", 2)]
    public void ADemandFindsTheRowThatBreaksIt(string column, string demand, string values, int row)
    {
        // The column decides the table: weight holds a number and rewardLst a list, and the game's
        // class for the rows must have the column.
        var table = column == "weight" ? "DropPool" : "EndlessReward";
        // The object must comes from demands.shared.js, which has to lie in the content folder for
        // the table's script to see it.
        content.AddFile("bundles/data/demands.shared.js", GameTableScripts.Read("demands.shared.js"))
            .AddFile($"{TablesFolder}/{table}.table.js", $$"""
                const values = [{{values}}];
                export const demands = { {{column}}: {{demand}} };
                export default values.map(({{column}}, i) => ({ id: i + 1, {{column}} }));
                """);
        Assert.False(content.Build());
        // Excluding semicolons up to the end rules out "; 1 more alike", so exactly one row may
        // break the demand.
        Assert.Matches($"error: row {row}, {column}: should [^;]+$", Assert.Single(content.PrintedLines));
    }

    [Theory]
    [InlineData("bundles/data/shared.js", "const item = { gold: 1001 silver: 2 };", "(1): error: Unexpected identifier 'silver'")]
    [InlineData("bundles/data/shared.js", "const item = { gold: 1001,\n gold: 1001 };", "(2): error: 'gold' already has a value in this object, in line 1")]
    [InlineData("bundles/data/waves.shared.js", "const prizes = () =>\n [item.silver];", "(2): error: there is no 'silver'")]
    [InlineData("bundles/data/waves.shared.js", "const prizes = () =>\n [silver];", "(2): error: silver is not defined")]
    [InlineData("bundles/data/shared.js", "const item = { gold: 1001 };\nconst dot = name => RedDotType[name];\nconst rare = dot('Mial');",
        "(2): error: the game's RedDotType has no 'Mial'")]
    [InlineData("bundles/data/config/AudioConfig.json", "{ \"Datas\": [\n{ \"id\": 7, \"id\": 8 }] }", "(1): error: Duplicate property 'id'")]
    [InlineData("bundles/data/config/AudioConfig.json",
        "{ \"Datas\": [\n{ \"id\": 7, \"ResPath\": \"Shots/Ring.sound\" }], \"Names\": { \"ResPath\": \"bundle\" } }",
        "(2): error: row 7, ResPath: there is no bundle for 'Shots/Ring.sound'")]
    [InlineData("bundles/data/config/AudioConfig.json", "{ \"Datas\": [\n{ \"id\": 7 }\n{ \"id\": 8 }] }", "(3): error: '{' is invalid after a value")]
    [InlineData("bundles/data/config/AudioConfig.json", "{ \"Datas\": [{ \"id\": 7 }, null] }", ": error: row 2 of the list: 'null' should be an object")]
    [InlineData("bundles/data/config/MLanguageImageConfig.json", "{ \"Datas\": [\n{ \"id\": \"Title\", \"en\": [\"Coin\"], \"zh_cn\": [] }] }",
        "(2): error: row Title, zh_cn: the value is missing")]
    [InlineData("packed/Config/FXLanguageConfig.json", "[\n{ \"id\": \"FX.Leave\", \"EN\": \"Leave?\" }]",
        "(2): error: row FX.Leave, ZH_CN: the value is missing")]
    [InlineData("bundles/data/twice/STRItem.table.js", "", "(1): error: there is another table 'STRItem'")]
    public void AMistakeInASharedFileIsReportedOnce(string path, string text, string expected)
    {
        // The second AddFile comes last so that its text wins where the path belongs to the base
        // set. A mistake inside prizes shows up only when it is called; typeof lets the script ask
        // for prizes without an error in cases that don't define it.
        content.AddFile($"{TablesFolder}/DropPool.table.js", """
            export const names = { itemid: 'STRItem' };
            export default [{ id: 1, itemid: 1001 }];
            if (typeof prizes === 'function') prizes();
            """).AddFile(path, text);
        Assert.False(content.Build());
        // Both STRItem and DropPool run with the shared scripts, but a mistake there must be
        // printed a single time, under the path of the shared file and not of a table that uses
        // it.
        Assert.StartsWith($"{path}{expected}", Assert.Single(content.PrintedLines).Replace('\\', '/'));
    }
}
