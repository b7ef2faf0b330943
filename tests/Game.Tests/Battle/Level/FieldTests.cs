/*
 * Tests the fields a level is played on, from their authored form to the monsters born in them.
 * The first tests build, edit, save and check trees of FieldNode without playing them. The later
 * ones use Breed to wrap a spawn rule in a small area, launch the breeder and record its births
 * while game time passes. Log messages that a test provokes are announced to the game before the
 * call that causes them.
 */
using SpawnRuntime;
using static Game.Battle.CustomizationType;

namespace Game.Tests;

public sealed class FieldTests : IDisposable
{
    private const int Soldier = 50001;
    private const int Plane = 50021;

    private readonly TestGame _game = TestGame.Light();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LayersApplyFromTheBottomUpAndAFaultyEditStopsNothing()
    {
        // The lower layer sets the spawn count to 7 and removes the houses. The upper one then
        // sets 2, which wins, and looks for a house that is no longer there.
        var bottom = new FieldConfiguration
        {
            superRoot = FieldLibrary.Load("toy-tanks-1"),
            customizations = [new(SetSpawnCount, "area1/rule", parameter3: "7"), new(RemoveNode, "area2/houses")],
        };
        // Two edits are faulty: a position with one value instead of two, and a building id for a
        // removed node. The order matters for the rest, as birth is copied to area2 before it is
        // replaced, and the last edit addresses the guard that took its place.
        var top = FieldConfiguration.Parse("""
            { "super": "bottom", "customizations": [
              { "type": "SetLocalPosition", "parameter1": "area1/start", "parameter3": "5" },
              { "type": "SetBuildingId", "parameter1": "area2/houses/house1", "parameter3": "1" },
              { "type": "SetSpawnCount", "parameter1": "area1/rule", "parameter3": "2" },
              { "type": "SetMonsterIds", "parameter1": "area1/rule", "parameter3": "1,,2," },
              { "type": "SetSpawnTime", "parameter1": "area1/rule", "parameter3": "10,20" },
              { "type": "MonsterSpawnValid", "parameter1": "area1/monster_sp1", "parameter3": " 0 " },
              { "type": "MonsterSpawnValid", "parameter1": "area1/monster_sp2", "parameter3": "00" },
              { "type": "CopyNode", "parameter1": "area1/birth", "parameter3": "area2" },
              { "type": "ReplaceNode", "parameter1": "area1/birth",
                "parameter2": { "name": "guard", "x": 3, "records": [{ "record": "CustomSpawn" }] } },
              { "type": "SetCustomSpawnId", "parameter1": "area1/guard", "parameter3": "9" } ] }
            """);

        _game.Expect("exceptionMsg=Two values are needed", "exceptionMsg=There is no node at");
        var tree = TestFieldConfiguration.GetObjectFromConfig(top, _ => bottom);

        var rule = tree.GetAll<SpawnRule>().First();
        // Empty entries in "1,,2," are dropped.
        Assert.Equal([1, 2], rule.monsterIds);
        Assert.Equal((2, 10L, 20L), (rule.spawnCount, rule.spawnTimeMinMillisecondTime, rule.spawnTimeMaxMillisecondTime));
        // Spaces around the value are ignored, but only "0" itself switches a point off; "00"
        // leaves it on.
        Assert.Equal([false, true], tree.GetAll<MonsterSpawn>().Take(2).Select(point => point.valid));
        Assert.Equal(bottom.superRoot.Find("area1/start")!.X, tree.Find("area1/start")!.X);
        Assert.Equal((3, 9), (tree.Find("area1/guard")!.X, tree.Find("area1/guard")!.GetAll<CustomSpawn>().Single().id));
        Assert.True(tree.Find("area1/birth") == null && tree.Find("area2/birth") != null);
        Assert.Equal(2, _game.Host.Logged.Count(entry => entry.Text.Contains("customization=CustomizationType=")));
        // The edits work on a copy. The tree they started from still has its own count, so it can
        // serve other layers.
        Assert.Equal(3, bottom.superRoot.GetAll<SpawnRule>().First().spawnCount);
        // A configuration that names itself as its own base must be refused, or the search for the
        // bottom would not end.
        Assert.Throws<InvalidDataException>(() => TestFieldConfiguration.GetObjectFromConfig(top, _ => top));
    }

    [Fact]
    public void AnAreaIsAuthoredRecordByRecordAndKeepsThemInItsFile()
    {
        var config = new ConfigComponent { id = 1 };
        // The record has to sit in a node before anything is created from it, because what it
        // creates is placed in that tree.
        var root = new FieldNode("street", children: [new FieldNode("area1", 20, 0, [config])]);
        config.CreateSpawnConfig().monsterIds = [Soldier, 0, 0];
        // Zeros are filled by counting on from the first id, so one soldier becomes three in a
        // row.
        config.Node.GetAll<SpawnRule>().Single().FillMonsterIds();
        config.CreateCommonSpawnPoint().tableID = Soldier;
        config.CreatePartnerSpawnPoint();

        // Written out and read back, so the checks below see only what survives in the file.
        var read = FieldConfiguration.Parse(new FieldConfiguration { superRoot = root }.ToJson()).superRoot!;

        Assert.Equal([Soldier, Soldier + 1, Soldier + 2], read.GetAll<SpawnRule>().Single().monsterIds);
        Assert.Equal((Soldier, "end"), (read.GetAll<NormalSpawn>().Single().tableID, read.GetAll<NormalSpawn>().Single().endPoint.Name));
        Assert.Equal(Formation.PartnerSlots, read.GetAll<PartnerSpawn>().Single().points.Count);
        // The area lies at 20, yet the point made in it stands at the origin of the world.
        Assert.Equal(default, read.Find("area1/nomal_sp")!.WorldPosition);

        // The upper bound is left out: 3 to 5 gives the names 3 and 4.
        _game.Expect("street-3\nstreet-4");
        new FieldCompositionConfig([new(1, root, "street-{0}", 3, 5)]).ShowNames(0);
    }

    /// <summary>
    /// Each row spoils one thing in the same field, and the check must name that very problem.
    /// </summary>
    [Theory]
    [InlineData(SetSpawnCount, "area1/rule", "99", "as many ids as births")]
    [InlineData(RemoveNode, "area5/birth", "", "lacks a start or a birth mark")]
    [InlineData(RemoveNode, "area4/config", "", "must end in a teleport area")]
    [InlineData(SetBuildingId, "area2/houses/house1", "54001", "a building row of its own")]
    [InlineData(SetMonsterIds, "area1/rule", "1,1,1", "no defender")]
    public void TheContentCheckFindsAFieldThatCouldNotBeFinished(CustomizationType edit, string path, string value, string problem)
    {
        _game.Allow("没有找到小关卡4的配置");
        var tree = FieldLibrary.Load("toy-tanks-1");
        TestFieldConfiguration.ApplyCustomization(tree, new Customization(edit, path, parameter3: value));

        Assert.Contains(FieldCheck.FindProblems(tree, GameConstants.LEVEL_TYPE_MAIN), found => found.Contains(problem));
    }

    /// <summary>
    /// With three ids, a count of 2 uses the first two in each wave. A count of 4 bears three and
    /// then never finishes, and zero waves bear nobody and do not finish either.
    /// </summary>
    [Theory]
    [InlineData(2, 3, "1 2 3 1 2 3", true)]
    [InlineData(2, 2, "1 2 1 2", true)]
    [InlineData(2, 4, "1 2 3 1 2 3", false)]
    [InlineData(0, 3, "", false)]
    public void WavesComeInOrderAfterTheirPause(int waves, int count, string expected, bool finishes)
    {
        var born = new List<(int ID, double Time)>();
        var breeder = Breed([1, 2, 3], waves, count, (_, _, id) => born.Add((id, Time.Now)));

        breeder.Launch();
        // The first birth is due after the wave pause of 3 seconds and at least 0.5 more, so
        // nothing is born at 3.4. If the clock ran on during the pause, the 10 seconds would bring
        // births.
        _game.Play(3.4);
        MSG_SYSTEM_PAUSE.Post(true);
        _game.Play(10);
        Assert.Empty(born);
        MSG_SYSTEM_PAUSE.Post(false);
        _game.Play(20);

        Assert.Equal((expected, finishes), (string.Join(' ', born.Select(birth => birth.ID)), breeder.HasFinished()));
        // An id of 1 opens a new wave, so its 3 seconds are taken off: a gap of 3.8 between waves
        // counts as 0.8. What is left must lie between 0.5 and 1 second, with some room for the
        // length of a frame.
        var pauses = born.Zip(born.Skip(1), (earlier, later) => later.Time - earlier.Time - (later.ID == 1 ? 3 : 0));
        Assert.All(pauses, pause => Assert.InRange(pause, 0.49, 1.1));
    }

    [Fact]
    public void AFlyerWithoutANestIsSkippedAndAResetStopsTheRest()
    {
        var born = new List<int>();
        // The area has only one plain spawn point, which does not serve a plane. The plane is
        // passed over and the next id is born.
        var breeder = Breed([Plane, Soldier, Soldier], 1, 3, (_, _, id) => born.Add(id));
        _game.Expect("Nest is null?");

        breeder.Launch();
        _game.Until(() => born.Count > 0);
        breeder.Reset();
        // Long enough for the second soldier to come if the reset had not stopped the wave.
        _game.Play(10);

        Assert.Equal([Soldier], born);
    }

    [Fact]
    public void NoNestIsUsedMoreThanThreeTimesInARow()
    {
        Nest[] nests = [new(false, default, default), new(true, default, default)];
        // One picker makes all 500 choices, since the rule on repeats needs to know the earlier
        // ones. Runs of three must occur and runs of four must not.
        var picker = new MonsterAdaptor();

        var picks = string.Concat(Enumerable.Range(0, 500).Select(_ => Array.IndexOf(nests, picker.Matching(nests))));

        Assert.True(picks.Contains("000") && picks.Contains("111") && !picks.Contains("0000") && !picks.Contains("1111"));
    }

    /// <summary>
    /// Births come in the order of the ids, so tests can compare them directly. Only the time
    /// between them varies.
    /// </summary>
    private static Breeder Breed(int[] ids, int waves, int count, Breeder.DelBirthing onBirth)
    {
        var config = new ConfigComponent();
        var rule = new SpawnRule
        {
            monsterIds = ids,
            waveCount = waves,
            spawnCount = count,
            spawnType = SpawnRule.SpawnType.Sequence,
            waveDuration = 3000,

            // The wrong way round on purpose.
            spawnTimeMinMillisecondTime = 1000,
            spawnTimeMaxMillisecondTime = 500,
        };
        // The node is not kept, but it is what puts the rule and the spawn point beside the
        // config, where the area finds them.
        _ = new FieldNode("area", records: [config, new AreaCommonComp(), rule, new MonsterSpawn()]);
        return new Breeder(new Area(new FieldStageData(1, 0, 1, []), config, 0), onBirth);
    }
}
