namespace Game.Meta;

/// <summary>Every season finds a ladder that has a prize for each level, and something for the extra chests.</summary>
public sealed class SeasonTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() => Rows<PassPoint.Item>.All.GroupBy(item => item.PassPointId).SelectMany(ladder =>
        ladder.All(item => item.Type != PassPoint.ExtraType)
            ? [$"battlepassaward, ladder {ladder.Key}: nothing is in the extra chests"]
            : ladder.Where(item => item.Type != PassPoint.ExtraType).GroupBy(item => item.Type).Where(HasGap)
                .Select(track => $"battlepassaward, ladder {ladder.Key}: the levels of type {track.Key} do not run from 1 without a gap"));

    private static bool HasGap(IEnumerable<PassPoint.Item> track) =>
        track.Select(item => item.Level).Order().Index().Any(level => level.Item != level.Index + 1);
}
