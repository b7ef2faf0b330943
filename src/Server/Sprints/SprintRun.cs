using Server.Api;
using Server.Http;

namespace Server.Sprints;

/// <summary>One run of a sprint. Its window is part of its name, because a sprint may be timed from each player's first day.</summary>
public sealed record SprintRun(int Id, long Start, long End)
{
    private const int IdsPerRepeat = 100;

    /// <summary>The row of the calendar.</summary>
    public int Row => Id % IdsPerRepeat;

    public string Key => $"{Id}-{Start}-{End}";

    public static SprintRun Of(ApiCall call) =>
        (call.Number("id"), call.Number("startTime"), call.Number("endTime"))
            is ( > 0 and <= int.MaxValue and var id, >= 0 and var start, var end)
        && start < end
            ? new SprintRun((int)id, start, end)
            : throw new RefusedException("That is no sprint.");
}
