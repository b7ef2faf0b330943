/*
 * Tests the table store from raw text up to typed rows: splitting lines into cells, row order,
 * repeats, misses, damaged files, mapping to records, and look-ups by name. Load encodes text as a
 * table file, writes it into the host's data folder and reads it back as table t, while other
 * tests hand plain text to LoadCsv. Loading a name again replaces its table, which several tests
 * rely on. The nested types are the mapping targets for table t.
 */
using System.Text;
using FieldAttribute = Game.Config.TableDatas.FieldAttribute;

namespace Game.Tests;

public sealed class TableStoreTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("a,'b,c',d", "a|b,c|d")]
    [InlineData("'x''y'", "x'y")]
    [InlineData("'ab'cd,e", "abcd|e")]
    [InlineData("a 'b' c", "a b c")]
    [InlineData(",", "|")]
    [InlineData("a,'b,c", "a|b,c")]
    public void LinesSplitAtCommasOutsideQuotes(string line, string cells)
    {
        // The cases write a single quote where the file has a double one, so 'x''y' stands for a
        // quoted cell with a doubled quote inside.
        Load("c0,c1,c2\n" + line.Replace('\'', '"'));

        var row = TableDatas.GetRows("t").Single();
        // Lines with fewer than three cells are padded: a lone comma gives two empty cells, and
        // the third column is expected to be empty too.
        var expected = cells.Replace('\'', '"').Split('|').Concat(["", ""]).Take(3);
        Assert.Equal(expected, [row["c0"]!, row["c1"]!, row["c2"]!]);
        // The row's ID is the text of the first column, whatever its title.
        Assert.Equal(row["c0"], row.ID);
    }

    /// <summary>
    /// Numeric ids sort by value, so 9 comes before 10; with a among them the result is 10 9 a. A
    /// byte order mark is dropped, a lone \r ends a line, the 3 after the blank line is not read,
    /// and the repeated 5 appears once.
    /// </summary>
    [Theory]
    [InlineData("id\n10\n9\n100", "9 10 100")]
    [InlineData("id\r\n10\r\n9\r\na\r\n", "10 9 a")]
    [InlineData("\uFEFFid\r2\r1", "1 2")]
    [InlineData("id\n1\n2\n  \n3", "1 2")]
    [InlineData("id\n5\n4\n5", "4 5")]
    public void RowsAreInIdOrderAndEndAtABlankLine(string text, string ids)
    {
        Load(text);

        Assert.Equal(ids.Split(' '), TableDatas.GetRows("t").Select(row => row["id"]));
        Assert.All(TableDatas.GetRows("t"), row => Assert.Equal(row.Index, TableDatas.GetRow("t", row.ID).Index));
    }

    [Fact]
    public void RepeatsKeepTheFirstTitleAndTheLastRow()
    {
        // Of the two Name columns the first is kept, which rules out b and d; of the two rows with
        // id 5 the last is kept, which rules out a.
        Load("id,Name,Name\n5,a,b\n5,c,d");

        Assert.Equal(["id", "Name"], TableDatas.GetFields("t"));
        Assert.Equal("c", TableDatas.GetData("t", 5, "Name"));
    }

    [Fact]
    public void MissesGiveNeutralValues()
    {
        Load("id,A\n1,x");
        var number = 7;

        // The cell holds x, which is no int, so number has to keep its 7.
        TableDatas.TryGetData("t", "1", "A", ref number);

        Assert.Equal(7, number);
        Assert.Null(TableDatas.GetData("t", 1, "B"));
        Assert.Null(TableDatas.GetRow("t", 2)["A"]);
        Assert.Empty(TableDatas.GetRows("absent"));
        // For a missing column the answer depends on the type asked for: false for int, true for
        // string.
        Assert.False(TableDatas.GetRow("t", 1).TryGetField<int>("B", out _));
        Assert.True(TableDatas.GetRow("t", 1).TryGetField<string>("B", out _));
    }

    [Fact]
    public void AFileCutAnywhereIsRefusedAndTheEarlierTableStays()
    {
        Load("id\nold");
        var whole = TableFile.Encode(Encoding.UTF8.GetBytes("id\n" + string.Join('\n', Enumerable.Range(0, 200))));

        // Tries each shorter length from 0 up to one byte less than the whole. A cut file has to
        // throw before it touches the store, or the old table would be lost.
        for (var length = 0; length < whole.Length; length++)
        {
            Assert.ThrowsAny<Exception>(() => LoadFile(whole[..length]));
        }

        Assert.Equal(["old"], TableDatas.GetIds("t"));
    }

    [Fact]
    public void RecordsFollowTheTableWhenItIsReplaced()
    {
        // Row 1 is blank after its ID and shows the defaults: 0, the enum's EN, an empty list, and
        // 9 for Rate from the record's parameter. Row 2 has a cost too large for an int, and its
        // Ids and Nums are paired by position into (1, 5) and (2, 6).
        TableDatas.LoadCsv("t", "ID,cost_num,Kind,Ids,Nums,Rate\n2,5000000000,JA,1&2,5&6,1.5\n1,,,,,");

        Assert.Equal((0, LanguageType.EN, 0, 9f), Rows<Sample>.Get(1) is var blank
            ? (blank.CostNum, blank.Kind, blank.Pairs.Count, blank.Rate)
            : default);
        Assert.Equal((5_000_000_000, LanguageType.JA, 1.5f), Rows<Sample>.Get("2") is var full
            ? (full.CostNum, full.Kind, full.Rate)
            : default);
        Assert.Equal([(1, 5), (2, 6)], Rows<Sample>.Get(2).Pairs);

        // Rows of the earlier table must not linger in Rows<Sample>. The new one has just an ID
        // column, and the record still maps.
        TableDatas.LoadCsv("t", "ID\n3");
        Assert.Equal(3, Rows<Sample>.All.Single().Id);
    }

    [Fact]
    public void ARecordThatCannotBeReadIsLeftOutAndTheOthersStay()
    {
        // The text many is no number, so row 1 is dropped and Find gives null for it, while row 2
        // stays readable.
        TableDatas.LoadCsv("t", "ID,cost_num\n1,many\n2,5");

        Assert.Equal(2, Rows<Sample>.All.Single().Id);
        Assert.Equal((null, 5), (Rows<Sample>.Find("1"), Rows<Sample>.Get("2").CostNum));

        // Score is required in Gate, so the blank cell drops row 1 instead of turning into 0.
        TableDatas.LoadCsv("t", "ID,Score\n1,\n2,30");
        Assert.Equal(30, Rows<Gate>.All.Single().Score);
    }

    /// <summary>
    /// A repeated set member is accepted, as 1&amp;1&amp;2 gives 1 and 2. An empty member, an empty
    /// Rate, a decimal comma, or the ids 7 and 07 meeting as one key refuse the whole table: the
    /// result is null and a row message is logged.
    /// </summary>
    [Theory]
    [InlineData("7,1&1&2,1.5", true)]
    [InlineData("7,1&&3,1.5", false)]
    [InlineData("7,1,", false)]
    [InlineData("7,1,\"1,5\"", false)]
    [InlineData("7,1,1\n07,1,1", false)]
    public void AStrictTableIsWholeOrNothing(string rows, bool accepted)
    {
        TableDatas.LoadCsv("t", "ID,Set,Rate\n" + rows);

        var table = TableDatas.GenerateOrganizedTable<Strict>("t");

        Assert.Equal(accepted ? [1, 2] : null, table?.Dictionary[7].Numbers);
        Assert.Equal(accepted, !_host.Logged.Any(entry => entry.Text.Contains("Table[t] Row[")));
    }

    [Fact]
    public void LevelChainsLeadBackToTheirStartAndBrokenOnesEnd()
    {
        // Type 1 runs from level 2 to level 1. Levels 3 and 4 name each other as previous, so
        // walking back has to end with null instead of circling.
        TableDatas.LoadCsv("level", "ID,Type,PreviousLevelID,NextLevelID,ShowID\n1,1,2,-1,5\n2,1,-1,1,3\n3,2,4,4,3\n4,2,3,3,4");
        var levels = LevelTableDataCenter.GetInstance();

        Assert.Equal(2, levels.GetFirstLevelWithLevelType(1)?.levelID);
        Assert.Null(levels.GetLevelTableDataByOperation(1, LevelTableDataCenter.OperationType.Next));
        Assert.Null(levels.DateBackToOriginal(3));
        Assert.True(levels.GetLevelTableData(1) > levels.GetLevelTableData(2));
        // ShowID 5 against 4 is not enough here because the types differ, while the equal ShowIDs
        // of levels 2 and 3 satisfy >= across types.
        Assert.False(levels.GetLevelTableData(1) >= levels.GetLevelTableData(4));
        Assert.True(levels.GetLevelTableData(2) >= levels.GetLevelTableData(3));
    }

    [Fact]
    public void NamedLookUpsReadNumbersStrictly()
    {
        // Show counts for the exact text 1, so 1.0, a missing cell and the absent row 5 fail. The
        // highest dungeon is 10 by value, not 2 by text, and a single toy makes the random pick
        // predictable.
        TableDatas.LoadCsv("lead", "ID,Show,ConvertPiece\n1,1,30\n2,2,many\n3,1.0\n4");
        TableDatas.LoadCsv("zombie_dungeon_level", "ID\n10\n1\n2");
        TableDatas.LoadCsv("toy_template", "ID\n7");

        Assert.Equal([1], Enumerable.Range(1, 5).Where(TableDatas.IsLeadShow));
        Assert.Equal((30, 10, 7), (TableDatas.GetLeadPiceNum(1), TableDatas.GetMaxEndlessDungeonID(), TableDatas.GetRandomToyID()));
        Assert.Throws<FormatException>(() => TableDatas.GetLeadPiceNum(2));
    }

    private void Load(string text) => LoadFile(TableFile.Encode(Encoding.UTF8.GetBytes(text)));

    private void LoadFile(byte[] content)
    {
        var path = Path.Combine(_host.DataFolder, "t.csv");
        FileReadWrite.Write(path, content);
        TableDatas.LoadCsvFormFile("t", path);
    }

    [Table("t")]
    public sealed record Gate([Field("Score", IsRequired = true)] int Score);

    [Table("t")]
    public sealed record Sample(
        int Id, long CostNum, LanguageType Kind, [Field("Ids", secondaryName: "Nums")] List<(int, int)> Pairs, float Rate = 9);

    public sealed class Strict
    {
        [Field("ID", primary: true)] public int Id { get; set; }
        [Field("Set")] public HashSet<int> Numbers { get; set; } = [];
        [Field("Rate")] public float Rate { get; set; }
    }
}
