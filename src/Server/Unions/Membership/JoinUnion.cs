/*
 * Lets a caller without a union into the one they name if it is open to all, and otherwise puts
 * them on its list of applicants. The union is caught up first, so room, level and membership are
 * judged on its present state.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Joins an open union, which is answered without one, or files an application at any other.</summary>
[Api("joinunion")]
public sealed class JoinUnion(UnionHall hall, UnionStore unions) : IGameApi
{
    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        hall.RequireNoUnion(call.UserId);
        var union = unions.Find(call.Number("unionId")) is { Members.Count: > 0 } found
            ? found
            : throw new UnionException(UnionResult.NotFound);
        hall.CatchUp(union);
        UnionException.Unless(union.HasRoom(), UnionResult.Full);
        UnionException.Unless(hall.MeetsRestriction(union.LevelCondition, call.UserId), UnionResult.LevelTooLow);
        // Asked after CatchUp: a caller who has become a member by then is neither admitted twice
        // nor filed.
        var isMember = union.Member(call.UserId) != null;
        if (!isMember && union.AddCondition == UnionBaseInfo.OpenToAll)
        {
            union.Admit(call.UserId, hall.Now);
        }
        else if (!isMember && !union.Applicants.Contains(call.UserId))
        {
            // The oldest have waited in vain for longest.
            union.Applicants.RemoveRange(0, Math.Max(0, union.Applicants.Count + 1 - UnionRules.MostApplicants));
            union.Applicants.Add(call.UserId);
        }

        unions.Save(union);
        // After joining, null is described instead of the union; an applicant gets the union, with
        // AddState set to Apply.
        return UnionHall.Describe(union.Member(call.UserId) == null ? union : null, call.UserId);
    });
}
