/*
 * Checks the local log in which the archive SDK keeps changes until they are sent, and the
 * conversion of values to the text and type stored there. Rows are written and read through
 * KWDDBStorage, whose answers arrive in a callback once the host has run a frame. Stage.Reset
 * followed by ResourceManager.GetInstance plays a restart on the same folder, which shows what
 * really is in the files.
 */
using System.Globalization;
using System.Text;
using com.archive.pb;

namespace Game.Tests;

public sealed class ArchiveLogTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public ArchiveLogTests() => ResourceManager.GetInstance();

    /// <summary>
    /// A new object for each call is enough, because the rows are found again by other instances
    /// and belong to none of them.
    /// </summary>
    private static KWDDBStorage Storage => new();

    private string Folder => Path.Combine(_host.DataFolder, "KWDArchive");

    /// <summary>
    /// Each row gives a value, its type name, its stored text and its kind. Text counts as JSON
    /// only when it is a whole object: the one with a leading space does and keeps the space, while
    /// "[1]" and the unclosed "{a" stay plain strings.
    /// </summary>
    public static TheoryData<object, string, string, DataType> Values => new()
    {
        { (byte)200, "number", "200", DataType.Number },
        { -5L, "number", "-5", DataType.Number },
        { 1.5f, "float", "1.5", DataType.Float },
        { -0.25, "double", "-0.25", DataType.Float },
        { true, "bool", "True", DataType.Boolean },
        { 'x', "char", "x", DataType.String },
        { DayOfWeek.Friday, "enum", "5", DataType.Number },
        { "[1]", "string", "[1]", DataType.String },
        { """ {"a":1}""", "jsonString", """ {"a":1}""", DataType.Object },
        { "{a", "string", "{a", DataType.String },
        { new Dictionary<string, int> { ["a"] = 1 }, "dictionary", """{"a":1}""", DataType.Object },
        { new KeyValuePair<int, int>(1, 2), "struct", """{"Key":1,"Value":2}""", DataType.Object },
        { new KWDArchiveItem("p", 1), "object", """{"path":"p","value":1}""", DataType.Object },
    };

    public void Dispose() => _host.Dispose();

    [Theory]
    [MemberData(nameof(Values))]
    public void EachKindOfValueHasItsNameAndItsTextInEveryCulture(object value, string name, string text, DataType kind)
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes 1.5 with a comma, so a conversion that used the current culture would fail
        // the float cases. The old culture is restored for the tests that follow.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Assert.Equal(name, ValueTypeUtil.GetDBValueType(value));
            Assert.Equal((text, kind), (ValueTypeUtil.ToDBText(value, name), ValueTypeUtil.ValueTypeDoPbDataType(name)));
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    /// <summary>
    /// These names come from models and differ from the stored ones above. An unknown spelling
    /// falls back to Object, as Single and Byte do.
    /// </summary>
    [Theory]
    [InlineData("Single", DataType.Object)]
    [InlineData("Byte", DataType.Object)]
    [InlineData("sByte", DataType.Number)]
    [InlineData("UInt16", DataType.Number)]
    [InlineData("Boolean", DataType.Boolean)]
    [InlineData(null, DataType.Object)]
    public void TypeNamesOfModelsAreMatchedExactly(string? name, DataType kind) =>
        Assert.Equal(kind, ValueTypeUtil.ValueTypeDoPbDataType(name));

    [Fact]
    public void RowsComeBackInOrderAndAnIdIsNeverGivenTwice()
    {
        for (var i = 0; i < 6; i++)
        {
            Insert(i % 2 == 0 ? "ann" : "bob", $"p{i}");
        }

        // Ann has ids 1, 3, 5 and bob 2, 4, 6. Removing the last three and restarting would let a
        // counter based on the highest remaining id give out 4 again, but the next row must get 7.
        Storage.DeleteArchiveLog([4L, 5, 6]);
        Stage.Reset();
        ResourceManager.GetInstance();
        Insert("ann", "late");

        Assert.Equal([(1L, "p0"), (3, "p2"), (7, "late")], Find((storage, found) => storage.QueryArchiveLog("ann", found)));
        Assert.Equal([(1L, "p0"), (3, "p2")], Find((storage, found) => storage.QueryArchiveLog("ann", 2, found)));
        Assert.Empty(Find((storage, found) => storage.QueryArchiveLog("ann", -5, found)));
        Assert.Empty(Find((storage, found) => storage.QueryArchiveLog(null, found)));
        // An empty user stands for everybody here, and false puts the newest first, so the limit
        // of 2 gives 7 and 3.
        Assert.Equal([(7L, "late"), (3, "p2")], Find((storage, found) => storage.TestQueryArchiveLog("", false, 2, found)));

        var counts = new List<int>();
        Storage.QueryArchiveLogNumber("bob", counts.Add);
        Storage.QueryArchiveLogNumber(null, counts.Add);
        // Bob has one row left. A null user counts all four, whereas the query above finds nothing
        // for null.
        Assert.Equal([1, 4], counts);

        Storage.DeleteArchiveLog("ann");
        Assert.Equal([(2L, "p1")], Find((storage, found) => storage.TestQueryArchiveLog(null, true, 9, found)));
    }

    [Fact]
    public void WhatIsStoredCannotBeReadInTheFiles()
    {
        Insert("ann", "a path to look for");
        Assert.Single(Find((storage, found) => storage.QueryArchiveLog("ann", found)));
        // The reset closes the storage, so the files are complete before they are searched.
        Stage.Reset();

        // Latin-1 turns each byte into one character, so the path would be found wherever it stood
        // in plain form.
        Assert.All(
            Directory.GetFiles(Folder), file => Assert.DoesNotContain("to look for", Encoding.Latin1.GetString(File.ReadAllBytes(file))));
    }

    [Fact]
    public void TextsAreKeptAsTheyAre()
    {
        foreach (var text in new[] { "", " x\n", "  " })
        {
            Storage.InsertArchiveLog(KwdModelConstant.MODEL_DATA_ADD, " ann ", $" {text}", text, "string");
        }

        List<ArchiveLogTable>? rows = null;
        Storage.QueryArchiveLog(" ann ", found => rows = found);
        _host.Step();

        // Each path is a space followed by the text, so trimming or turning empty into null would
        // show in either column.
        Assert.Equal([(" ", ""), ("  x\n", " x\n"), ("   ", "  ")], rows!.Select(row => (row.Path, row.Value)));
    }

    /// <summary>
    /// Zero wipes the file from its very beginning. The other case leaves the first 24,576 bytes
    /// whole, so the damage lies behind an intact start.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3 * 8192)]
    public void ADamagedFileIsKeptAsideAndTheLogGoesOn(int firstBadByte)
    {
        Insert("ann", "lost");
        _host.Step();
        // The row has to be written and the file released before the test can overwrite it.
        Stage.Reset();
        ResourceManager.GetInstance();
        using (var file = File.OpenWrite(Path.Combine(Folder, "KWDArchive.db")))
        {
            file.Position = firstBadByte;
            file.Write(new byte[file.Length - firstBadByte]);
        }

        Insert("ann", "p");

        // The id is 1 again, so the log has started anew and the lost row is only in the file kept
        // aside.
        Assert.Equal([(1L, "p")], Find((storage, found) => storage.QueryArchiveLog("ann", found)));
        Assert.Single(Directory.GetFiles(Folder, "*.damaged-*"));
    }

    private static void Insert(string user, string path) =>
        Storage.InsertArchiveLog(KwdModelConstant.MODEL_DATA_ADD, user, path, "1", "number");

    /// <summary>
    /// One frame must be enough for the answer. If the callback has not run by then, rows is null
    /// and the test fails.
    /// </summary>
    private IEnumerable<(long, string)> Find(Action<KWDDBStorage, Action<List<ArchiveLogTable>?>> ask)
    {
        List<ArchiveLogTable>? rows = null;
        ask(Storage, found => rows = found);
        _host.Step();
        return rows!.Select(row => (row.Id, row.Path));
    }
}
