using Server.Players;
using Server.Ranks;
using Server.Saves;
using Server.Storage;

namespace Server.Unions;

/// <summary>The way of every request to a union: it is brought up to the present, changed and stored in one transaction.</summary>
[Service]
public sealed class UnionHall(
    Database database,
    UnionStore unions,
    UnionRobots robots,
    StageBoard stages,
    PlayerDirectory players,
    SaveStore saves,
    TimeProvider clock)
{
    public static object Done { get; } = new { Result = ApiResult.Success };

    public long Now => clock.UnixSeconds();

    public static object Describe(Union? union, long askerId) => new { Result = ApiResult.Success, unionInfo = union?.Describe(askerId) };

    /// <summary>Turns a refusal into its reply.</summary>
    public object Answer(Func<object> work)
    {
        try
        {
            return database.Transaction(work);
        }
        catch (UnionException refusal)
        {
            return new { refusal.Result };
        }
    }

    public object AsMember(long userId, Func<Union, UnionMember, object> work) => Answer(() =>
    {
        var union = OwnUnion(userId) ?? throw new UnionException(UnionResult.NoUnion);
        var reply = work(union, union.Member(userId)!);
        unions.Save(union);
        return reply;
    });

    /// <summary>The caller's union as it is now, with the caller seen in it.</summary>
    public Union? OwnUnion(long userId) => database.Transaction(() =>
    {
        if (unions.Find(unions.UnionIdOf(userId)) is not { } union)
        {
            return null;
        }

        // To the minute, which spares a write at every poll of the chat.
        union.Member(userId)!.LastTime = Now / 60 * 60;
        robots.CatchUp(union, Now);
        unions.Recall(union.Member(userId)!, Now);
        unions.Save(union);
        return union;
    });

    public void CatchUp(Union union)
    {
        robots.CatchUp(union, Now);
        unions.Save(union);
    }

    public PvpPlayerInfoModel Profile(long userId) => players.Entry(userId);

    public UnionMemberRow Row(UnionMember member) => new(Profile(member.UserId), member.Job, member.LastTime);

    public bool MeetsRestriction(int condition, long userId) =>
        condition == 0 || stages.StageOf(userId) >= UnionRules.RequiredStage(condition);

    public void RequireNoUnion(long userId) => UnionException.Unless(unions.UnionIdOf(userId) == null, UnionResult.AlreadyInUnion);

    /// <param name="ownName">The name that the union has so far, whose capitals may change.</param>
    public string CheckName(string name, string ownName = "")
    {
        name = VisibleName.Of(name);
        UnionException.Unless(name.Length > 0 && name.Length <= UnionRules.NameLength && !name.Any(char.IsControl), UnionResult.BadValue);
        var isOwn = name != ownName && string.Equals(name, ownName, StringComparison.OrdinalIgnoreCase);
        UnionException.Unless(isOwn || !unions.Field.HasName(name), UnionResult.NameTaken);
        return name;
    }

    public static int CheckFlag(long id) =>
        id >= 1 && id <= UnionRules.FlagCount ? (int)id : throw new UnionException(UnionResult.BadValue);

    /// <summary>One page of the applications, with the result of whatever has been decided before.</summary>
    public object Applications(Union union, long page, int result = ApiResult.Success) => new
    {
        Result = result,
        union.Applicants.Count,
        applyList = (union.Applicants.Chunk(UnionRules.ApplicationsPerPage).ElementAtOrDefault(int.CreateSaturating(page)) ?? [])
            .Select(Applicant).ToList(),
    };

    private UnionApplicantRow Applicant(long userId) =>
        new(Profile(userId), stages.StageOf(userId), saves.LatestStamp(userId)?.StoredAt ?? Now);
}
