using Server.Api;
using Server.Http;

namespace Server.Activities;

/// <summary>The caller has cleared these expired activities and need not be told of them again.</summary>
[Api("clearactive")]
public sealed class ClearActive(EventCalendar calendar) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var ids = call.Json<ExpireActiveReq>("expireActive").ExpireActive;
        calendar.Clear(call.UserId, ids ?? throw new RefusedException("No activities were named."));
        return new { Result = 0 };
    }
}
