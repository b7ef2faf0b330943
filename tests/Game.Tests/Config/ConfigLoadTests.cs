/*
 * Runs the loading of configuration tables against real files that are written for each test. The
 * constructor writes small tables for several tags and collects them in _summary, which LoadCommon
 * saves before it loads the common tables. LoadPlayer then puts the tables of a tag and of the
 * tags it depends on over them, so LoadCommon has to come first. Run steps the host until the load
 * is over and keeps its progress in _reports.
 */
using System.Text;
using System.Text.Json;

namespace Game.Tests;

public sealed class ConfigLoadTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<RawAsset> _summary = [];
    private readonly List<(int Current, int Max)> _reports = [];

    public ConfigLoadTests()
    {
        // C builds on B and B on A, so loading C applies A, B and C in that order. X and Y depend
        // on each other and form a loop.
        AddTable("common", "config_dependent", "ID,config,pre_config\n1,C,B\n2,B,A\n3,X,Y\n4,Y,X");
        AddTable("common", "first", "id\ncommon");
        AddTable("common", "second", "id\ncommon");
        AddTable("A", "first", "id\nA");
        AddTable("A", "second", "id\nA");
        AddTable("C", "second", "id\nC");
    }

    private static ConfigLoad Loader => ConfigLoad.GetInstance();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void LaterTagsReplaceEarlierOnesAndAnotherAccountStartsFromTheCommonTables()
    {
        LoadCommon();
        LoadPlayer("C");
        // C has no table "first" of its own, so the one from A shows through, while its "second"
        // replaces that of A.
        Assert.Equal(("A", "C"), (Content("first"), Content("second")));
        Assert.Equal((1, 1), _reports[^1]);
        Assert.Equal(_reports[..^1].Order(), _reports[..^1]);
        // Progress stops at 99 of 100 until the load is really finished, which leaves (1, 1) as
        // the one sign of completion.
        Assert.Equal((99, 100), _reports[^2]);

        LoadPlayer("unknown");
        Assert.Equal(("common", "common"), (Content("first"), Content("second")));
        Assert.Null(Loader.Failure);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void TablesBegunAheadAreReadOnceAndServeOnlyTheNextLoadOfTheirTag(int framesBetween)
    {
        LoadCommon();
        Loader.LoadAhead(["A"]);
        _host.Step(framesBetween);
        var ahead = TableDatas.Find("first");
        LoadPlayer(["A"]);
        Assert.Equal(("A", (1, 1)), (Content("first"), _reports[^1]));

        // Without a frame in between, it's up to the worker whether the table was there already.
        Assert.True(framesBetween == 0 || TableDatas.Find("first") == ahead);

        // The tables of A are prepared again, but the next load is for another tag. They have to
        // be dropped, or the common content would be covered by them.
        Loader.LoadAhead(["A"]);
        LoadPlayer("unknown");
        Assert.Equal(("common", (1, 1)), (Content("first"), _reports[^1]));
    }

    [Fact]
    public void ALoopOfTagsEnds()
    {
        LoadCommon();

        // Following X leads to Y and back to X. The search stops there and does not list X as its
        // own dependency.
        Assert.Equal(["Y"], GameLoadCommonConfig.GetDependent("X"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABadCommonTableIsNamedAndATrySecondTimeSucceeds(bool missing)
    {
        var path = Settings.GetPersistentAssetPath("config_common/CSVAssets/first.csv");
        File.Move(path, path + ".good");
        if (!missing)
        {
            File.WriteAllText(path, "damaged");
        }

        LoadCommon();
        Assert.Equal("first.csv", Loader.Failure);
        // A bad common table stops the load, so completion is not reported. A bad table of a tag,
        // by contrast, still lets the load finish.
        Assert.DoesNotContain((1, 1), _reports);

        // Overwriting is needed for the damaged case, where a file already lies at this path.
        File.Move(path + ".good", path, overwrite: true);
        LoadCommon();
        Assert.Null(Loader.Failure);
        Assert.Equal((1, 1), _reports[^1]);
    }

    [Fact]
    public void ADamagedTableOfATagLeavesTheEarlierOneAndIsReported()
    {
        File.WriteAllText(Settings.GetPersistentAssetPath("config_A/CSVAssets/first.csv"), "damaged");

        LoadCommon();
        LoadPlayer("A");

        Assert.Equal(("common", "A", "first.csv"), (Content("first"), Content("second"), Loader.Failure));
        // The load finishes with the common "first" still in place, and the failure is reported
        // beside it.
        Assert.Equal((1, 1), _reports[^1]);
    }

    [Fact]
    public void ARepairedTableIsReadByTheFeaturesThatDeriveFromIt()
    {
        AddTable("A", RoleTableDatas.TableName, "id\n7");
        var path = Settings.GetPersistentAssetPath($"config_A/CSVAssets/{RoleTableDatas.TableName}.csv");
        File.Move(path, path + ".good");
        File.WriteAllText(path, "damaged");
        LoadCommon();
        LoadPlayer("A");
        Assert.NotNull(Loader.Failure);

        File.Move(path + ".good", path, overwrite: true);
        LoadPlayer("A");
        Assert.Null(Loader.Failure);
        // The role ids are derived from the table, so a result kept from the damaged load would
        // show here.
        Assert.Equal([7], RoleTableDatas.GetInstance().RoleIDs);
    }

    /// <summary>
    /// The first path climbs out of the directory of its tag. The second has a file name that the
    /// common tag already uses. Either one makes the loader refuse the whole summary, so no tag is
    /// known afterwards.
    /// </summary>
    [Theory]
    [InlineData("config_common/CSVAssets/../../../outside.csv")]
    [InlineData("config_common/Bina/first.csv")]
    public void ASummaryWithAnUnsafePathOrARepeatedNameIsRefused(string directory)
    {
        _summary.Add(new RawAsset(Path.GetFileName(directory), "", 0, directory));

        LoadCommon();

        Assert.Equal(Settings.SummaryFile, Loader.Failure);
        Assert.Empty(Loader.GetAllConfigTags());
    }

    /// <summary>
    /// Each test table has one row whose id is the tag it was written for, so the id tells which
    /// tag's table is in force.
    /// </summary>
    private static string Content(string table) => TableDatas.GetIds(table)!.Single();

    private void AddTable(string tag, string name, string text)
    {
        var directory = $"config_{tag}/CSVAssets/{name}.csv";
        FileReadWrite.Write(Settings.GetPersistentAssetPath(directory), TableFile.Encode(Encoding.UTF8.GetBytes(text)));
        // The entry reaches the disk when LoadCommon writes the summary, so tables have to be
        // added before that call.
        _summary.Add(new RawAsset(name + ".csv", "", 0, directory));
    }

    private void LoadCommon()
    {
        File.WriteAllText(Settings.GetPersistentAssetPath(Settings.SummaryFile), JsonSerializer.Serialize(_summary));
        Run(Loader.LoadCommonConfig);
    }

    private void LoadPlayer(string tag) => LoadPlayer([.. GameLoadCommonConfig.GetDependent(tag), tag]);

    private void LoadPlayer(IReadOnlyList<string> tags) => Run(report => Loader.Load(tags, report));

    private void Run(Action<Action<int, int>> load)
    {
        // Cleared for each load, so _reports describes the latest one. The 30 steps give the load
        // the frames it needs to finish.
        _reports.Clear();
        load((current, max) => _reports.Add((current, max)));
        _host.Step(30);
    }
}
