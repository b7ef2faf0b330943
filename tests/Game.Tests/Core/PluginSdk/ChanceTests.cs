/*
 * Checks the random helpers for range, repeatability, independence, weights and lists. Draw turns
 * 200 results into a sorted list without duplicates, so one comparison shows both that no value
 * falls outside the range and that each expected value turns up.
 */
using VURUD.Util;

namespace Game.Tests;

public sealed class ChanceTests : StageTest
{
    [Fact]
    public void DrawsStayInTheirRangeAndReachAllOfIt()
    {
        Assert.Equal([3, 4], Draw(() => RandomUtil.Range(3, 5)));
        // With the bounds reversed, their distance of 3 is counted upward from the first, giving 5
        // to 7.
        Assert.Equal([5, 6, 7], Draw(() => RandomUtil.Range(5, 2)));
        Assert.Equal([3], Draw(() => RandomUtil.Range(3, 3)));
        // Dividing by a million and rounding down sorts the draws into four equal parts, and all
        // four must be reached.
        Assert.Equal([-2, -1, 0, 1], Draw(() => (int)MathF.Floor(RandomUtil.Range(-2e6f, 2e6f) / 1e6f)));
        Assert.Equal([1.5f], Draw(() => RandomUtil.Range(1.5f, 1.5f)));
        Assert.All(Draw(() => RandomUtil.Range(0f, 1f)), value => Assert.True(value is >= 0 and < 1));
    }

    [Fact]
    public void TheSequenceFollowsTheClock()
    {
        int[] Run() => [.. Enumerable.Range(0, 5).Select(_ => RandomUtil.RandomInt(1000))];
        var first = Run();
        Assert.NotEqual(first, Run());

        // A new host at the same clock time restarts the sequence, whereas a second run under one
        // host continues it.
        using var sameSecond = new HeadlessHost();
        Assert.Equal(first, Run());
    }

    [Fact]
    public void OneDrawDoesNotTellTheNext()
    {
        int[] coins = [.. Enumerable.Range(0, 1000).Select(_ => RandomUtil.RandomInt(2))];
        Assert.InRange(coins.Sum(), 430, 570);
        // About half of the 999 neighbouring pairs should differ. A strictly alternating sequence
        // would pass the sum check but fail here.
        Assert.InRange(coins.Skip(1).Zip(coins).Count(pair => pair.First != pair.Second), 430, 570);
    }

    [Theory]
    [InlineData("0,0,5", "2")]
    [InlineData("0,0", "-1")]
    [InlineData("", "-1")]
    [InlineData("1,0,3", "0 2")]
    public void IndicesAreDrawnByWeight(string weights, string expected) =>
        Assert.Equal(expected, string.Join(' ', Draw(() => RandomUtil.RandomByWeightStr(weights))));

    [Fact]
    public void ListsAreDrawnWithoutRepetition()
    {
        List<int> list = [1, 2, 3, 4];
        // Asking for as many items as the list holds returns the list itself, not a copy.
        Assert.Same(list, RandomUtil.RandomFromList(list, 4));
        Assert.Equal(3, RandomUtil.RandomFromList(list, 3).Distinct().Count());
        Assert.Equal(list, RandomUtil.RandomList(list).Order());
        var taken = RandomUtil.RandomOneFromList(ref list);
        Assert.Equal((3, false), (list.Count, list.Contains(taken)));
    }

    [Fact]
    public void ABatchCallsBackWithItsValuesAndEmptiesTheSet()
    {
        var weights = new WeightRandom().AddWeight(0).AddWeight(2, data => Calls.Add($"{data}"), "prize");

        Assert.Equal([1, 1], weights.StartWeightRandom(2, out var values));
        Assert.Equal(["prize", "prize"], values);
        Assert.Equal(["prize", "prize"], Calls);
        // The batch above emptied the set, so a draw now gives -1, the data is null and the typed
        // draw returns its default.
        Assert.Equal((-1, null, 0), (weights.StartWeightRandom(), weights.GetData(1), weights.StartWeightRandom<int>()));
    }

    private static List<T> Draw<T>(Func<T> draw) => [.. Enumerable.Range(0, 200).Select(_ => draw()).Distinct().Order()];
}
