using Server.Api;
using Server.Players;

namespace Server.Lord;

/// <summary>Who has rescued most.</summary>
[Api("lordrank")]
public sealed class GetLoveRank(LordStore store, PlayerDirectory players)
    : LordBoard(store, players, (field, count) => field.Rescuers(count));
