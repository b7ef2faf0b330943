/*
 * Feeds small hand-made JSON files to the readers of the fishing ponds and the fish book, and
 * checks how they fill gaps, sort and refuse bad data. Pond tests start from one valid row and
 * change only the fields they are about.
 */
using System.Text;
using System.Text.Json.Nodes;
using Game.Modes.Fishing;

namespace Game.Tests;

public sealed class FishingConfigTests : IDisposable
{
    private const int Minnow = 2900111;
    private const int Boot = 2900903;

    private readonly TestGame _game = TestGame.Light();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Tiers are given by position and a missing one counts as 1, so "3&amp;2" becomes 3 2 1 1 1.
    /// An empty text still has a first part, which fails to parse, is logged and gives 0.
    /// </summary>
    [Theory]
    [InlineData("3&2", "3 2 1 1 1", false)]
    [InlineData("", "0 1 1 1 1", true)]
    public void TackleThatAPondDoesNotNameNeedsTheLowestTier(string condition, string tiers, bool isLogged)
    {
        // The error is logged during the read, so it has to be announced beforehand.
        if (isLogged)
        {
            _game.Expect("ParseInt Error:");
        }

        var pond = Read(row => row["Condition"] = condition)[7];
        Assert.Equal(tiers, string.Join(' ', Enum.GetValues<TackleType>().Select(pond.GetCondition)));
        // A tackle type outside the enum gets tier 999.
        Assert.Equal(999, pond.GetCondition((TackleType)6));
    }

    [Fact]
    public void FishesForAutoFishingAreSortedByTheirGroups()
    {
        // The boot comes first in the row, yet each fish lands in its own group. All seven groups
        // exist even when empty, and an unlock ID of 0 is left out.
        var pond = Read(row => (row["AutoPlayFishes"], row["FishUnlock"]) = (new JsonArray(Boot, Minnow), new JsonArray(0)))[7];
        Assert.Equal(7, pond.AutoPlayFishes.Count);
        Assert.Equal([Minnow], pond.AutoPlayFishes[FishingGroup.SmallFish]);
        Assert.Equal([Boot], pond.AutoPlayFishes[FishingGroup.Garbage]);
        Assert.Empty(pond.FishPondUnlockIDs);
    }

    [Fact]
    public void AFileThatNamesAnUnknownFishLeavesThePondsAsTheyWere()
    {
        var ponds = DataCenter.FishingLevelsConfigData.Data;
        // The unknown fish makes the read throw, and the ponds loaded earlier must stay the very
        // same object.
        Assert.Throws<KeyNotFoundException>(() => Read(row => row["AllFish"] = new JsonArray(5)));
        Assert.Same(ponds, DataCenter.FishingLevelsConfigData.Data);
    }

    [Fact]
    public void TheBookIsInTheOrderOfItsIds()
    {
        const string bonus = """{ "Attribute": "1&101&213", "Value": "0.5", "Key": "name", "IsPercent": 1 }""";
        const string page = $$"""
            { "ID": 4, "Name": "", "Items": [30, 10, 20], "Attributes": [{{bonus}}], "AttributesHide": [{{bonus}}] }
            """;
        // Chapters and items are written out of order on purpose, and both must come out sorted by
        // ID.
        Load(Chapter(2, "") + ',' + Chapter(1, page));

        var read = DataCenter.FishingIllustrationsConfigData;
        Assert.Equal([1, 2], read.IllustrationGroups.Keys);
        var only = read.Illustrations.Single();
        Assert.Equal([10, 20, 30], only.ItemIDs);
        // Both lists hold the same bonus, but only the visible one keeps its name key.
        Assert.Equal(("name", "", 0.5f), (only.Attributes[0].NameKey, only.HideAttributes[0].NameKey, only.HideAttributes[0].Value));
        Assert.Throws<ArgumentException>(() => Load(Chapter(1, page + ',' + page)));

        static string Chapter(int id, string pages) => $$"""{ "ID": {{id}}, "Name": "", "Image": "", "Illustrations": [{{pages}}] }""";

        static void Load(string groups) => DataCenter.FishingIllustrationsConfigData.LoadData(
            Encoding.UTF8.GetBytes($$"""{ "fish_illustration_group": [{{groups}}] }"""));
    }

    /// <summary>
    /// Builds a file with a single pond whose level is 7, which is why callers look it up by [7].
    /// The change is applied before the row is turned into text, so the reader sees only the
    /// altered version.
    /// </summary>
    private static SortedList<int, FishingLevelConfig> Read(Action<JsonObject> change)
    {
        var row = JsonNode.Parse($$"""
            {
              "FishLevel": "7", "AllFish": [{{Minnow}}], "AutoPlayFishes": [], "PreviousLevelID": 0, "FishUnlock": [], "Condition": "1",
              "FishGroundPreview": "", "FishGroundBG": "", "FishGroundName": "", "Shallows": "", "Depths": "", "Distance": 1,
              "Pass_Reward": 1, "Pass_key": "", "Level_Value_1": 1, "Level_Value_2": 150, "Level_Value_3": 1
            }
            """)!.AsObject();
        change(row);
        var file = new JsonObject { ["fish_level"] = new JsonArray(row) }.ToJsonString();
        return FishingLevelsConfigReader.ReadConfig(Encoding.UTF8.GetBytes(file));
    }
}
