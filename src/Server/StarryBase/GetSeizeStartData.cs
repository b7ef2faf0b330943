using Server.Api;

namespace Server.StarryBase;

/// <summary>The season that runs, or else the next.</summary>
[Api("getseizestartdata")]
public sealed class GetSeizeStartData(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Season;
}
