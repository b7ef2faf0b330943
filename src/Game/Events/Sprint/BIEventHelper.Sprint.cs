/*
 * Reports sprint stages, final ranks and shop purchases through SendEvent, with the sprint type
 * written as its number.
 */
using Game.Events.Sprint;

namespace Game.Core;

// The events of the sprints; every value goes as text.
public static partial class BIEventHelper
{
    public static void SendSprintStage(string name, RTSSprintData sprint, int level) =>
        SendEvent(name, ("id", $"{sprint.Id}"), ("type", $"{sprint.Type:D}"), ("level", $"{level}"));

    /// <summary>
    /// Rank has to be stored before this call, as CalcResultRank does, or -1 is reported. The score
    /// is read from whichever form the sprint counts in.
    /// </summary>
    public static void SendSprintRank(RTSSprintData sprint) => SendEvent("sprint_rank",
        ("id", $"{sprint.Id}"), ("type", $"{sprint.Type:D}"), ("ranking", $"{sprint.Rank}"),
        ("score", sprint.HasBigScore ? $"{sprint.Score}" : $"{sprint.Task.TaskProgress}"));

    public static void SendSprintShop(SprintWareInfo ware, long balanceBefore) =>
        SendEvent("sprint_shop", ("id", $"{ware.ID}"), ("cost", $"{ware.Price}"), ("value", $"{balanceBefore}"));
}
