using Server.Api;

namespace Server.Unions;

/// <summary>Posts the caller's request for help with a research into the chat.</summary>
[Api("askforhelp")]
public sealed class AskForHelp(UnionHall hall, UnionDeeds deeds) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        deeds.AskForHelp(union, member, int.CreateSaturating(call.Number("techId")), call.Number("endTime"), Hall.Now);
        return UnionHall.Done;
    }
}
