/*
 * Checks the loading bar's model, which takes its progress from counted seconds, a done check or a
 * reported share.
 */
namespace Game.Tests;

public sealed class LoadingModelTests
{
    [Theory]
    [InlineData(10, false, 0.4f, 4)]
    [InlineData(3, false, 1, 4)]
    [InlineData(0, false, 1, 0)]
    [InlineData(10, true, 1, 0)]
    public void AFixedBarFillsWithTimeOrAtOnceWhenItsWorkIsDone(float duration, bool isDone, float progress, float counted)
    {
        // Both Advance(2) calls count, so a 10 second bar is 4/10 full, while finished work jumps
        // to 1 with no time counted.
        var model = new UILoadingModel(duration, null, () => isDone);

        model.Advance(2);

        Assert.Equal((progress, counted), (model.Advance(2), model.Duration));
    }

    [Theory]
    [InlineData(null, 0.98f)]
    [InlineData(1.5f, 1)]
    [InlineData(-0.2f, 0)]
    public void AFlexibleBarStaysWithinItsTrack(float? reported, float shown) =>
        Assert.Equal(shown, new UILoadingModel(reported is { } share ? () => share : null, null).Advance(1));
}
