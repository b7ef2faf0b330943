using Server.Api;
using Server.Http;

namespace Server.News;

/// <summary>Takes the caller's news. Everybody will see its parameter, so that may hold only ids and text keys.</summary>
[Api("addbroadcastmessage")]
public sealed class AddNews(NewsStore news) : IGameApi
{
    private const int MaxParamLength = 40;

    public object Handle(ApiCall call)
    {
        var (id, param) = (call.Number("id"), call.Text("parma"));
        if (!NewsStore.IsKnown(id))
        {
            throw new RefusedException("There is no such piece of news.");
        }

        if (param.Length > MaxParamLength || !param.All(letter => char.IsLetterOrDigit(letter) || letter == '_'))
        {
            throw new RefusedException("That is no parameter of a piece of news.");
        }

        news.Add(call.UserId, id, param);
        return new { Result = ApiResult.Success };
    }
}
