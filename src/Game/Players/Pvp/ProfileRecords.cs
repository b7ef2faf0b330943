namespace Game.Players;

/// <summary>What is known of other players: a profile opens with it at once, and the server's answer renews it.</summary>
/// <param name="api">The request that tells of one player.</param>
/// <param name="uidOf">Whom a record is about.</param>
public sealed class ProfileRecords<T>(string api, Func<T, string?> uidOf)
    where T : class
{
    private const int MaskSeconds = 3;

    private readonly Dictionary<string, T> _known = [];
    private string _awaited = "";

    public T? Find(string uid) => _known.GetValueOrDefault(uid);

    /// <param name="uid">Whom to ask about. Taps are kept away for a moment when nothing is known of them.</param>
    /// <param name="refresh">Shows the record, unless another player's profile has been opened since.</param>
    /// <param name="callBack">Hears whether the record came.</param>
    /// <param name="fields">What the request says besides.</param>
    public void Ask(string uid, Action<T> refresh, Action<bool>? callBack, params (string Name, object Value)[] fields)
    {
        _awaited = uid;
        var mask = Find(uid) == null ? UIManager.GetInstance().HoldTaps(MaskSeconds) : null;
        GameRequest.PatientLook.Get<T>(api, OnAnswer, () => OnAnswer(null), [("playerId", uid), .. fields]);

        void OnAnswer(T? record)
        {
            mask?.Dispose();
            if (record != null)
            {
                _known[uid] = record;
            }

            if (_awaited == uid)
            {
                _awaited = "";
                Show(record);
            }

            callBack?.Invoke(record != null);
        }

        void Show(T? record)
        {
            if (record == null)
            {
                UICommonTools.ShowNoAnswer();
            }
            else if (uidOf(record) == uid)
            {
                refresh(record);
            }
        }
    }
}
