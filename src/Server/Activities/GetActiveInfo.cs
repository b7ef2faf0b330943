using Server.Api;

namespace Server.Activities;

/// <summary>The activities that the server has scheduled.</summary>
[Api("activeinfo")]
public sealed class GetActiveInfo(EventCalendar calendar) : IGameApi
{
    public object Handle(ApiCall call) => calendar.ListFor(call.UserId);
}
