using System.Collections;

namespace Game.Players;

/// <summary>The pictures that players have uploaded, each downloaded once in a run. Their addresses are not to be trusted.</summary>
public sealed class AvatarPictures : SingletonObject<AvatarPictures>
{
    private const float TimeLimitSeconds = 15;
    private const int MostBytes = 2 << 20;
    private const int LongestSide = 2048;

    private readonly Dictionary<string, Sprite> _byUser = [];
    private readonly Dictionary<(string Uid, string Url), Action<Sprite?>?> _waiting = [];

    public Sprite? Find(string uid) => _byUser.GetValueOrDefault(uid);

    /// <summary>Hands over a player's uploaded picture, at once or when it has arrived; nothing for a player who shows none.</summary>
    public void WhenReady(PlayerLook player, Action<Sprite> show)
    {
        if (!player.ShowsOwnPicture || (player.Uid != User.UserID && !PictureHosts.Allow(player.HeadIconUrl)))
        {
            return;
        }

        if (Find(player.Uid) is { } cached)
        {
            show(cached);
            return;
        }

        RequestImage(player.Uid, player.HeadIconUrl, picture =>
        {
            if (picture != null)
            {
                show(picture);
            }
        });
    }

    /// <summary>Downloads a picture and calls back with it, or with null when that fails; an empty address does nothing.</summary>
    public void RequestImage(string uid, string? url, Action<Sprite?>? callback = null)
    {
        if (string.IsNullOrEmpty(url))
        {
            return;
        }

        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            callback?.Invoke(null);
        }
        else if (_waiting.TryAdd((uid, url), callback))
        {
            Routine.Start(Download(uid, url), SingletonManager.GameScope);
        }
        else
        {
            // A scrolling list asks for the same player again and again.
            _waiting[(uid, url)] += callback;
        }
    }

    private IEnumerator Download(string uid, string url)
    {
        using var request = WebRequest.Get(url, TimeLimitSeconds);
        while (!request.IsDone && request.DownloadedBytes <= MostBytes)
        {
            yield return null;
        }

        var picture = request is { Result: WebResult.Success, Bytes.Length: <= MostBytes }
            ? Sprite.FromImage("picture-" + uid, request.Bytes)
            : null;

        // A small file may still unpack into a huge picture.
        picture = picture is { Size: { X: <= LongestSide, Y: <= LongestSide } } ? picture : null;
        if (picture != null)
        {
            _byUser[uid] = picture;
        }

        _waiting.Remove((uid, url), out var callbacks);
        callbacks?.Invoke(picture);
    }
}
