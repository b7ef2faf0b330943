/*
 * Ties a purchase event to the shared leaderboard. Requests carry the ranking's fields, Convert
 * turns a reply into the list to show, and prizes and time left come from the event.
 */
using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The leaderboard of the player's group in a purchase event.</summary>
public abstract class PurchaseEventRankBoard(RankType type) : RankBoard<ScoreRank>(type, "activerankgroup"), IEventRankBoard
{
    public override bool IsPosted => true;

    protected override bool HasResult => true;

    public int RewardRankCount => Event.Ranking.GetRankRewardCount();

    public long SecondsLeft => Event.SecondsLeft;

    public int ZoneId => Event.Record.Id;

    public string Ground => Event.Ground;

    protected abstract PurchaseEvent Event { get; }

    public int GetDropByRank(int rank) => Event.Ranking.GetDropByRank(rank);

    protected override (string, object)[] Fields(object? data) => Event.Ranking.Fields;

    protected override ServerRankData Convert(RankReply<ScoreRank> reply)
    {
        // Stores a changed group id, which Fields then sends with later requests.
        Event.Ranking.NoteGroup(reply);
        // A reply without an own row falls back to Unlisted. The own score is taken from the local
        // points, capped at the int maximum instead of wrapping round.
        var data = ServerRankData.AroundOwnScore(
            reply.SelfRank ?? ServerRankData.Unlisted,
            reply.Rows.Where(row => MonsterStompUtils.CheckOpenRank(row.Score)),
            own => own.Score = int.CreateSaturating(Event.Points),
            row => row.Score);
        data.id = reply.Id;
        return data;
    }
}
