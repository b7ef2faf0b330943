namespace Game.Config;

/// <summary>Every unlock rule can be read, and waits only for levels that exist.</summary>
public sealed class SystemOpenCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        foreach (var rule in TableDatas.GetRows(SystemCsv.TableName).Select(SystemCsv.Create))
        {
            if (rule.openConditions.Count == 0)
            {
                yield return $"{SystemCsv.TableName} {rule.systemId}: the rule is malformed";
            }

            var levels = rule.openConditions.Where(condition => condition?.Type == SystemConditionType.LEVEL_COMPLETE);
            foreach (var level in levels.Select(condition => (int)condition!.Target).Where(level => !TableDatas.HasId("level", level)))
            {
                yield return $"{SystemCsv.TableName} {rule.systemId}: there is no level {level}";
            }
        }
    }
}
