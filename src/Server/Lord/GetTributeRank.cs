using Server.Api;
using Server.Players;

namespace Server.Lord;

/// <summary>Who has paid most tribute.</summary>
[Api("paidrank")]
public sealed class GetTributeRank(LordStore store, PlayerDirectory players)
    : LordBoard(store, players, (field, count) => field.Payers(count));
