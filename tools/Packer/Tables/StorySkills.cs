namespace Packer;

/// <summary>
/// Fills the replay's skills from those of the street, so that each is authored once. "skill_story.csv" has the columns, and a row only
/// for what a replay should show in another way.
/// </summary>
public static class StorySkills
{
    public const string Table = "skill_story";
    public const string Street = "skill";
    public const string Heroes = "lead";

    private const string TimeBetweenAttacks = "1.8";
    private const string Farewell = "farewell";

    // More than any fight takes: the effect stays once it has begun.
    private const string Lasting = "600";

    public static void Complete(SourceTable story, SourceTable street, SourceTable heroes)
    {
        var farewells = heroes.Rows.Keys.Select(id => heroes.Cell(id, "DeadSkill")).ToHashSet();
        foreach (var (id, original) in street.Rows)
        {
            story.Rows.TryAdd(id, []);
            var (row, origin) = (story.Rows[id], original.Values.First());
            var action = Enum.Parse<SkillAction>(street.Cell(id, "SkillAction"));
            if (action == SkillAction.BULLET)
            {
                // There, "Param5" is a rule for the bullet's target, and here a name.
                Fill("Param5", "");
            }

            if (action is SkillAction.BUFF or SkillAction.RECOVER or SkillAction.SHIELD or SkillAction.INVINCIBLE)
            {
                Fill("EffectName", street.Cell(id, "ImpactEffectName"));
                Fill("EffectDummyName", DummyConfig.Center);
            }

            // What a fallen hero leaves to the next one works unseen in the street, where the HUD shows it instead.
            if (action == SkillAction.AURA && farewells.Contains(id))
            {
                Fill("EffectName", Farewell);
                Fill("EffectDummyName", DummyConfig.Center);
                Fill("ReleaseType", $"{(int)ReleaseType.PARALLEL}");
                Fill("CDTime", Lasting);
            }

            foreach (var column in story.Columns.Where(original.ContainsKey))
            {
                row.TryAdd(column, original[column]);
            }

            // An aura has nothing to release, and attacks without a pause would never let the next one have its turn.
            var isQuiet = action is SkillAction.AURA or SkillAction.CUSTOMIZE;
            Fill("ReleaseType", $"{(int)(isQuiet ? ReleaseType.ATTACH : ReleaseType.SEQUENTIAL)}");
            Fill("CDTime", TimeBetweenAttacks);

            void Fill(string column, string text) => row.TryAdd(column, new SourceCell(text, origin.File, origin.Line));
        }
    }
}
