/*
 * Holds a union's settings, level, members, applicants, help requests and bosses. The API classes
 * and UnionDeeds change it directly, while the rules for admitting and for rising in level are
 * kept here.
 */
namespace Server.Unions;

/// <summary>Everything about one union; it is stored as a whole.</summary>
public sealed class Union
{
    public long Id { get; set; }
    public string Name { get; set; } = "";
    public int Icon { get; set; }
    public string Notice { get; set; } = "";

    /// <summary>Whether a member wrote the notice; that of the founders is a key of the game's texts.</summary>
    public bool HasOwnNotice { get; set; }
    public int AddCondition { get; set; }
    public int LevelCondition { get; set; }
    public int ModNameCnt { get; set; }
    public int Lv { get; set; } = 1;
    public int Exp { get; set; }
    public List<UnionMember> Members { get; } = [];
    public List<long> Applicants { get; } = [];
    public List<UnionHelpItem> Helps { get; } = [];
    public UnionBosses Bosses { get; } = new();

    /// <summary>The last minute of which the robots' doings are in.</summary>
    public long LivedMinute { get; set; }

    /// <summary>
    /// Null for somebody who is not a member.
    /// </summary>
    public UnionMember? Member(long userId) => Members.Find(member => member.UserId == userId);

    public bool HasRoom() => Members.Count < UnionRules.MemberLimit(Lv);

    /// <summary>
    /// Checks neither room nor present membership; callers must do so before. Any waiting
    /// application goes, so nobody is member and applicant at once.
    /// </summary>
    public void Admit(long userId, long now, UnionJob job = UnionJob.Member)
    {
        Applicants.Remove(userId);
        Members.Add(new UnionMember { UserId = userId, Job = job, LastTime = now });
    }

    /// <summary>
    /// Experience beyond a level's need carries over. If level 1 needs 100 and level 2 needs 150,
    /// 90 plus 30 gives level 2 with 20 left; one large gain can raise several levels.
    /// </summary>
    public void Gain(int experience)
    {
        Exp += experience;
        while (Lv < UnionRules.LastLevel && Exp >= UnionRules.ExpToRise(Lv))
        {
            // The cost is that of the old level, as Lv++ passes the value from before the rise.
            Exp -= UnionRules.ExpToRise(Lv++);
        }

        // Matters only at the last level, where experience stops at the full bar.
        Exp = Math.Min(Exp, UnionRules.ExpToRise(Lv));
    }

    /// <summary>
    /// AddState depends on who asks, so a description made for one player does not fit another.
    /// </summary>
    public UnionBaseInfo Describe(long askerId) => new()
    {
        Id = $"{Id}",
        Lv = Lv,
        Exp = Exp,
        PeopleNumber = Members.Count,
        Name = Name,
        Icon = Icon,
        Notice = Notice,
        HasOwnNotice = HasOwnNotice,
        AddCondition = AddCondition,
        LevelCondition = LevelCondition,
        AddState = Applicants.Contains(askerId) ? UnionAddState.Apply : UnionAddState.None,
        ModNameCnt = ModNameCnt,
    };
}
