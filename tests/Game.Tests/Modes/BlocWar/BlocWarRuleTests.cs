/*
 * Checks the war's rules on standings that are handed to the proxy directly, without asking a
 * server. Tell builds a successful BlocInfo with one strength for each faction and puts the player
 * into the first. The rank, bonus and progress bar tests call it before they read anything, while
 * the level and prize tests need only the tables.
 */
using Game.Modes.BlocWar;

namespace Game.Tests;

/// <summary>What follows from the standings that the server tells.</summary>
public sealed class BlocWarRuleTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance of the class for each case, so each starts with its
    /// own game at this fixed time and disposes of it afterwards.
    /// </summary>
    private readonly TestGame _game = TestGame.Light(new DateTimeOffset(2024, 1, 9, 12, 0, 0, TimeSpan.Zero));

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With 500, 500 and 200 the two leaders both count as second for the bonus but are shown as
    /// first, and the last one is shown as second. The bonus follows the worse place: 1.2 for the
    /// first, 1.1 for the second and 1 for the third, so a tie of all three earns nothing.
    /// </summary>
    [Theory]
    [InlineData("500 500 200", "2 2 3", "1 1 2", "1.1 1.1 1")]
    [InlineData("800 300 300", "1 3 3", "1 2 2", "1.2 1 1")]
    [InlineData("7 7 7", "3 3 3", "1 1 1", "1 1 1")]
    [InlineData("300 100 200", "1 3 2", "1 3 2", "1.2 1 1.1")]
    public void EqualFactionsShareTheWorsePlaceForTheScoreAndTheBetterOneForShow(string strength, string places, string shown, string bonus)
    {
        Tell([.. strength.Split(' ').Select(int.Parse)]);

        var factions = Enumerable.Range(1, 3).ToList();
        Assert.Equal(places, string.Join(' ', factions.Select(War.GetStrengthRank_Calc)));
        // The list for show comes in an order of its own, so it is sorted by faction before it is
        // compared.
        var order = War.GetStrengthRank_Calc_UI()!.OrderBy(faction => faction.Group);
        Assert.Equal(shown, string.Join(' ', order.Select(faction => faction.Rank)));
        Assert.Equal(bonus, string.Join(' ', factions.Select(id => FormattableString.Invariant($"{War.GetGroupStrengthBuffValue(id)}"))));
    }

    [Fact]
    public void AWarOfOtherThanThreeFactionsHasNoStrengthRanks()
    {
        Tell(1, 2, 3, 4);
        // The complaint has to be announced before the calls that raise it.
        _game.Expect("阵营数量不为3");

        // A factor of 1 leaves the strength as it is, so an unusable rank of -1 brings neither
        // bonus nor penalty.
        Assert.Equal((-1, 1f), (War.GetStrengthRank_Calc(1), War.GetGroupStrengthBuffValue(1)));
        Assert.Null(War.GetStrengthRank_Calc_UI());
    }

    /// <summary>
    /// Level 1 starts at exactly 60, not one below, and energy beyond the top level's need adds
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(59, 0)]
    [InlineData(60, 1)]
    [InlineData(6299, 20)]
    [InlineData(9999, 20)]
    public void EnergyRaisesAnAttributeUpToItsTopLevel(int energy, int level) =>
        Assert.Equal(level, BlocWarTableDatas.GetGroupLevel(FactionclashAttributeType.Damage, energy));

    /// <summary>
    /// Both ends belong to a band: 10 is still in 4-10 and 11 opens the next. The last band has no
    /// upper end, so no rank goes without a row.
    /// </summary>
    [Theory]
    [InlineData(1, "1")]
    [InlineData(10, "4-10")]
    [InlineData(11, "11-25")]
    [InlineData(51, "51-100")]
    [InlineData(100000, "101+")]
    public void EveryRankHasAPrize(int rank, string band) =>
        Assert.Equal(band, BlocWarTableDatas.GetBlocWarRankRewardTable(BlocWarLadder.Personal, rank).RankText);

    /// <summary>
    /// A personal 4 with one step taken lies between 3 and 6, so the bar stands at (4 - 3) / (6 -
    /// 3) = 0.33 though the text says 4/6. A faction's 900 of 1500 is simply 0.6. A bar stops at 1,
    /// as for 7/6, and after a faction's eighth step the text is empty and the bar full.
    /// </summary>
    [Theory]
    [InlineData(BlocWarLadder.Faction, 300, 0, "300/500 0.6")]
    [InlineData(BlocWarLadder.Faction, 900, 1, "900/1500 0.6")]
    [InlineData(BlocWarLadder.Faction, 14500, 8, " 1")]
    [InlineData(BlocWarLadder.Personal, 2, 0, "2/3 0.67")]
    [InlineData(BlocWarLadder.Personal, 4, 1, "4/6 0.33")]
    [InlineData(BlocWarLadder.Personal, 7, 1, "7/6 1")]
    public void APersonalStepIsFilledFromTheOneBeforeAndAFactionsFromNothing(BlocWarLadder ladder, int progress, int taken, string shown)
    {
        // The same number goes in as the first faction's strength and as the player's own
        // progress, so either ladder finds it where it looks.
        Tell(progress, 0, 0);
        Give(GameConstants.CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN, progress);
        // Steps count as taken by their ids in ProgressReward, which moves the bar on to the next
        // one.
        Array.ForEach([.. BlocWarTableDatas.Steps(ladder).Take(taken)], step => War.Data.ProgressReward.Add(step.ID));
        var bar = (BlocWarProgressBar)WidgetBuilder.Build(Markup.Parse("<BlocWarProgressBar/>"), CanvasRoot.Main);

        bar.Show(ladder);

        var slider = bar.Require<Slider>("Bar");
        Assert.Equal(shown, FormattableString.Invariant($"{slider.GetBelow<Label>()!.Text} {slider.Value:0.##}"));
    }

    // The player is in the first faction.
    private static void Tell(params int[] strength) => War.Keep(new BlocInfo
    {
        Result = ApiResult.Success,
        Group = 1,
        GroupInfos = [.. strength.Select((exp, index) => new BlocGroupInfo { Id = index + 1, Attributes = { [1] = exp } })],
    });
}
