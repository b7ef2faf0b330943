/*
 * Reads each rule through SystemCsv.Create, as the game does, and yields a message for each
 * malformed rule or missing id. The search is lazy: rows are read as the caller enumerates.
 */
namespace Game.Config;

/// <summary>Every unlock rule can be read, and waits only for levels, tasks and guides that exist.</summary>
public sealed class SystemOpenCheck : ITableCheck
{
    /// <summary>
    /// Types absent here wait for counts or dates, so there is no id to look up.
    /// </summary>
    private static readonly Dictionary<SystemConditionType, string> Awaited = new()
    {
        [SystemConditionType.LEVEL_COMPLETE] = "level",
        [SystemConditionType.TASK_COMPLETE] = "task",
        [SystemConditionType.TASK_START] = "task",
        [SystemConditionType.TUTORIAL_END] = "tutorial_triggers",
    };

    public IEnumerable<string> FindProblems()
    {
        foreach (var rule in TableDatas.GetRows(SystemCsv.TableName).Select(SystemCsv.Create))
        {
            // A readable rule has five slots, even if all are null; only a malformed one has none.
            if (rule.openConditions.Count == 0)
            {
                yield return $"{SystemCsv.TableName} {rule.systemId}: the rule is malformed";
            }

            foreach (var condition in rule.openConditions.OfType<SystemCondition>())
            {
                if (Awaited.TryGetValue(condition.Type, out var table) && !TableDatas.HasId(table, (int)condition.Target))
                {
                    yield return $"{SystemCsv.TableName} {rule.systemId}: there is no {condition.Target} in {table}";
                }
            }
        }
    }
}
