/*
 * Builds a union with a checked name and flag, admits the caller as leader, sets up its first day
 * and only then hands it to the store.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Founds a union with the caller as its leader.</summary>
[Api("createunion")]
public sealed class CreateUnion(UnionHall hall, UnionStore unions) : IGameApi
{
    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        hall.RequireNoUnion(call.UserId);
        var union = new Union
        {
            Name = hall.CheckName(call.Text("name")),
            Icon = UnionHall.CheckFlag(call.Number("icon")),
            LivedMinute = hall.Now / 60,
        };
        union.Admit(call.UserId, hall.Now, UnionJob.Leader);
        // A new union's Day is 0, so this goes through and puts up the first boss with a full
        // shield.
        UnionDeeds.BeginDay(union, hall.Now);
        return UnionHall.Describe(unions.Add(union), call.UserId);
    });
}
