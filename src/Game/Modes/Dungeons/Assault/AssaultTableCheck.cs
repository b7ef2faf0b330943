namespace Game.Modes.Dungeons;

/// <summary>Every step of an assault must have tags, and defenders who grow from step to step.</summary>
public sealed class AssaultTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        var last = new AssaultStage(0, 0, 0, 0, 0, 0);
        for (var step = 1; step <= AssaultDungeonProxy.MaxProgressID; step++)
        {
            if (Rows<AssaultStage>.Find(step) is not { TagNum: > 0 } stage
                || stage.DifficultyArgHP <= last.DifficultyArgHP || stage.DifficultyArgATK <= last.DifficultyArgATK)
            {
                yield return $"legion_stage lacks step {step}, its tags, or defenders tougher than those of the step before";
                yield break;
            }

            last = stage;
        }
    }
}
