namespace Game.Battle;

/// <summary>The spirit skills of the skill bar take turns: the search for a usable one starts at the one cast last.</summary>
public sealed class HolySkillCaster
{
    private const int RunBegins = 0;

    private readonly Scope _listening = new();

    /// <summary>Shared with its owner: below 0 is a locked place, 0 an empty one.</summary>
    public IReadOnlyList<int> SkillList { get; private set; } = [];

    public int Offset { get; private set; }

    public bool Valid => SkillList.Count > 0;

    public void SetSkills(IReadOnlyList<int> skillIds)
    {
        SkillList = skillIds;
        Reset();
    }

    public void ClearSkill() => SetSkills([]);

    public void Reset() => Offset = 0;

    public void Next(int? offset = null) => Offset = Valid ? (offset ?? Offset + 1) % SkillList.Count : 0;

    /// <summary>The first of the rotation among the usable skills, if there is one.</summary>
    public int? Take(List<int> usableIds)
    {
        for (var i = 0; i < SkillList.Count; i++)
        {
            var index = (Offset + i) % SkillList.Count;
            if (usableIds.Contains(SkillList[index]))
            {
                Next(index);
                return SkillList[index];
            }
        }

        return null;
    }

    /// <summary>Lets every run and every boss fight start with the first skill.</summary>
    public void Enable()
    {
        _listening.Dispose();
        MSG_EPISODE_UPDATE.Listen(_listening, (_, stage) => ResetIf(stage == RunBegins));
        MSG_LEVEL_STAGE_UPDATE.Listen(_listening, (_, stage) => ResetIf(IsBossFightStart(stage)));
    }

    public void Disable()
    {
        _listening.Dispose();
        ClearSkill();
    }

    public static bool IsBossFightStart(int levelStage) =>
        levelStage == GameConstants.LEVEL_ARE_STAGE_PREPARE && LevelHelper.GetInstance().AreaData is { type: AreaTypeEnum.Boss };

    private void ResetIf(bool isDue)
    {
        if (isDue)
        {
            Reset();
        }
    }
}
