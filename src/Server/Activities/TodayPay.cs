using Server.Api;
using Server.Saves;

namespace Server.Activities;

/// <summary>Adds up the caller's purchases of today, in their own time zone. They stand in the save, which follows every payment.</summary>
[Api("todaypay")]
public sealed class TodayPay(SaveStore saves, TimeProvider clock) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var player = saves.Read(call.UserId) is { } save ? SavedModule.Of(save, "r_t_s_player_data") : default;
        var today = DayOf(clock.UnixSeconds());
        var paid = player["RechargeData"].Items.Where(order => DayOf(order["Time"].Number) == today);
        return new RechargeAmountModel_Today(paid.Sum(order => (long)order["UsdPriceCent"].Number));

        double DayOf(double time) => Math.Floor((time + (player["Timezone"].Int * Duration.Hour)) / Duration.Day);
    }
}
