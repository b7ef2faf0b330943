/*
 * Exercises the typed preference holders and the PrefUtil calls beneath them. A holder is made
 * from a key and a default, and assigning its Value stores it, so tests read a value back by
 * making a second holder with the same key and a different default. Change tracking is observed
 * through ValueChanged, whose handlers write into Calls. Purse stands at the end as an object that
 * reports its own changes.
 */
using System.Globalization;
using VURUD.Plugin.Pref;

namespace Game.Tests;

public sealed class PrefDataTests : StageTest
{
    [Fact]
    public void EveryTypeOutlivesTheProcessInAnyCulture()
    {
        var date = new DateTime(2026, 3, 4, 5, 6, 7, 8, DateTimeKind.Utc);
        // German writes 0.1 with a comma and the Thai calendar counts 2026 as 2569, so a number or
        // date stored in the format of the current culture would not come back the same below.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        _ = new IntPrefData("int", 0) { Value = -5 };
        _ = new FloatPrefData("float", 0) { Value = 0.1f };
        _ = new DoublePrefData("double", 0) { Value = 1e-300 };
        _ = new BoolPrefData("bool", true) { Value = false };
        _ = new DatePrefData("date", default) { Value = date };
        _ = new StringPrefData("string", null) { Value = "" };
        _ = new ObjectPrefData<List<double>>("object", null) { Value = [1.5] };
        _ = new ObjPrefData<List<double>>("obj", null) { Value = [2.5] };
        Preferences.Flush();

        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("th-TH");
        // A second host on the same folder plays the part of the restarted process. It can see
        // only what was flushed before, and the defaults below differ from the stored values so
        // that a lost one shows.
        using var restarted = new HeadlessHost(Host.DataFolder);
        Assert.Equal((-5, 0.1f, 1e-300), (new IntPrefData("int", 1), new FloatPrefData("float", 1), new DoublePrefData("double", 1)));
        Assert.False(new BoolPrefData("bool", true));
        Assert.Equal(date, new DatePrefData("date", default));
        Assert.Equal("", new StringPrefData("string", "default").Value);
        Assert.Equal([1.5], new ObjectPrefData<List<double>>("object", null).Value!);
        Assert.Equal([2.5], new ObjPrefData<List<double>>("obj", null).Value!);
    }

    [Fact]
    public void MissingAndUnreadableValuesGiveTheDefault()
    {
        PrefUtil.SetString("junk", "{junk");
        Assert.Equal((3, DateTime.MinValue), (PrefUtil.GetDouble("junk", 3), PrefUtil.GetDate("junk")));
        Assert.Equal([1], PrefUtil.GetObject<int[]>("junk", [1])!);
        Assert.Single(Host.Exceptions);
        // GetObj answers null for text it cannot read and keeps the default for a missing key,
        // unlike GetObject, which gives the default for unreadable text too.
        Assert.Null(PrefUtil.GetObj<List<int>>("junk", [1]));
        Assert.Equal([1], PrefUtil.GetObj<List<int>>("missing", [1])!);
        Assert.True(PrefUtil.GetBool("missing", true));
    }

    [Fact]
    public void AValueKnowsWhetherItChangedSinceTheLastLook()
    {
        var text = new StringPrefData("text", "a");
        text.ValueChanged.Add(() => Calls.Add($"{text.Value} {text.IsChanged}"));

        // Assigning an equal value still raises ValueChanged, but IsChanged stays false.
        // ResetLastValue then makes "b" the value to compare with, so null counts as a change; it
        // prints as nothing and removes the key.
        text.Value = "a";
        text.Value = "b";
        text.ResetLastValue();
        text.Value = null;

        Assert.Equal(["a False", "b True", " True"], Calls);
        Assert.False(PrefUtil.HasKey("text"));
    }

    [Fact]
    public void SavingWritesBackOnlyTheTypesThatAlwaysWrite()
    {
        var whole = new IntPrefData("int", 0) { Value = 1 };
        var real = new FloatPrefData("float", 0) { Value = 1 };
        // Both keys are gone while the holders keep their values. Saving an unchanged int leaves
        // its key missing, but saving a float writes it again.
        PrefUtil.DeleteAll();
        whole.Save();
        real.Save();
        Assert.Equal((false, true), (PrefUtil.HasKey("int"), PrefUtil.HasKey("float")));
    }

    [Fact]
    public void AListCanBeReadAsTextsAndAsNumbers()
    {
        var list = new StringArrayPrefData("list", "1,x,3");
        Assert.Equal(["1", "x", "3"], list.StrArray);
        // A part that is no number reads as 0 and keeps its place, so the two lists stay equally
        // long.
        Assert.Equal([1, 0, 3], list.IntArray);

        list.IntArray = [4, 5];
        Assert.Equal(["4", "5"], new StringArrayPrefData("list", [1]).StrArray);
        list.StrArray = null;
        Assert.Equal((0, 0, false), (list.StrArray.Count, list.IntArray.Count, PrefUtil.HasKey("list")));
    }

    [Fact]
    public void AnObjectThatReportsItsChangesIsSavedEvenWhenAssignedLater()
    {
        var stored = new ObjectPrefData<Purse>("purse", new Purse());
        stored.ValueChanged.Add(() => Calls.Add($"{stored.IsChanged}"));
        var (first, second) = (stored.Value!, new Purse());

        // Three events are expected from five steps: this earning, the assignment of second, whose
        // 0 coins differ from the 2 just taken as the last value, and the earning of 5.
        // ResetLastValue raises none, and neither does the last earning, since first is no longer
        // the assigned object.
        first.Earn(2);
        stored.ResetLastValue();
        stored.Value = second;
        second.Earn(5);
        first.Earn(1);

        Assert.Equal(["True", "True", "True"], Calls);
        Assert.Equal(5, new ObjectPrefData<Purse>("purse", null).Value!.Coins);
    }

    private sealed class Purse : PrefObject
    {
        public int Coins { get; set; }

        /// <summary>
        /// The copy has its own count, so later earnings of this purse do not reach it.
        /// </summary>
        public override PrefObject Clone() => new Purse { Coins = Coins };

        public override bool IsEqual(PrefObject? other) => other is Purse purse && purse.Coins == Coins;

        public void Earn(int coins)
        {
            // The count must rise before the report, or whoever reacts to it would see and store
            // the old number.
            Coins += coins;
            OnDataChange();
        }
    }
}
