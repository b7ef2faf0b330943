/*
 * Changes the one setting that type names, for members whose job may modify the notice, and
 * answers with the union as it then stands. The new value comes in modify, read as text or as a
 * number depending on the setting.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Changes one setting of the union.</summary>
[Api("modunionnotice")]
public sealed class ChangeUnion(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        Require(UnionRules.May(member.Job, UnionActionType.ModifyNotice));
        // A value that fails its case's when clause falls through to default, and so gets BadValue
        // just like an unknown type.
        switch ((UnionSettingType)call.Number("type"))
        {
            case UnionSettingType.Name:
                union.Name = Hall.CheckName(call.Text("modify"), union.Name);
                // Describe sends this count along with the name.
                union.ModNameCnt++;
                break;
            case UnionSettingType.Icon:
                union.Icon = UnionHall.CheckFlag(call.Number("modify"));
                break;
            case UnionSettingType.Notice when call.Text("modify").Length <= UnionRules.NoticeLength:
                (union.Notice, union.HasOwnNotice) = (call.Text("modify"), true);
                break;
            case UnionSettingType.Condition when UnionRules.IsRestriction(call.Number("modify")):
                // The cast follows the check in the case, so only an accepted restriction is
                // stored.
                union.LevelCondition = (int)call.Number("modify");
                break;
            case UnionSettingType.Add when call.Number("modify") is 0 or 1:
                union.AddCondition = (int)call.Number("modify");
                break;
            default:
                throw new UnionException(UnionResult.BadValue);
        }

        return UnionHall.Describe(union, member.UserId);
    }
}
