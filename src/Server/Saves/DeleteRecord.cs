using Server.Api;

namespace Server.Saves;

/// <summary>Deletes a player's saves; the account stays and starts afresh.</summary>
[Api("deletecord")]
public sealed class DeleteRecord(SaveStore saves) : IGameApi
{
    public object Handle(ApiCall call)
    {
        saves.Delete(call.UserId);
        return new { Result = ApiResult.Success };
    }
}
