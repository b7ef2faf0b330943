/*
 * Returns the newest item with its player's profile if its id is above the maxId that the caller
 * sends. NewsStore.Newest may have to invent an item first, so this request can write to the
 * database.
 */
using Server.Api;
using Server.Players;
using Server.Ranks;

namespace Server.News;

/// <summary>The newest news of anybody, unless the caller has seen it.</summary>
[Api("getbroadcastmessage")]
public sealed class GetNews(NewsStore news, PlayerDirectory players) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var (seen, item) = (call.Number("maxId"), news.Newest());
        // An item whose player has no profile is answered like no news; maxId stays as it was, so
        // the item is not marked as seen.
        if (item.Id <= seen || players.Profile(item.UserId) is not { } player)
        {
            return new { Result = ApiResult.Success, MaxMessageId = seen };
        }

        var playerInfo = new RankRow(player);
        return new { Result = ApiResult.Success, MaxMessageId = item.Id, Message = $"{item.NewsId}", item.Param, PlayerInfo = playerInfo };
    }
}
