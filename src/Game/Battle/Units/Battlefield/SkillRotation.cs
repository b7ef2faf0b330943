/// <summary>Skills that take turns: the search for a usable one starts at the one cast last.</summary>
public sealed class SkillRotation
{
    public IReadOnlyList<int> SkillList { get; private set; } = [];

    public int Offset { get; set; }

    public void SetSkills(IReadOnlyList<int> skillIds)
    {
        SkillList = skillIds;
        Offset = 0;
    }

    /// <summary>The first of the rotation among the usable skills, if there is one.</summary>
    public int? Take(List<int> usableIds)
    {
        for (var i = 0; i < SkillList.Count; i++)
        {
            var index = (Offset + i) % SkillList.Count;
            if (usableIds.Contains(SkillList[index]))
            {
                Offset = index;
                return SkillList[index];
            }
        }

        return null;
    }
}
