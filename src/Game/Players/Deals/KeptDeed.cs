using Fields = (string Name, object Value)[];

namespace Game.Players;

/// <summary>
/// A deed whose answer says what the player pays and gets for it, such as a fight. The server does it once and keeps the answer: when that
/// gets lost, or the game is killed before it has saved what came of it, the device asks until it knows, also after a restart.
/// </summary>
public sealed class KeptDeed<T>
{
    private readonly string _api;
    private readonly Action<T> _bookLate;
    private readonly OwedReport _lost;
    private Action<T>? _show;
    private bool _isOut;
    private int _found;

    /// <param name="api">The server keeps the latest answer of each.</param>
    /// <param name="bookLate">Books an answer of which only the save still knows.</param>
    public KeptDeed(string api, Action<T> bookLate)
    {
        (_api, _bookLate) = (api, bookLate);

        // An answer that may still come is not lost, and asking for it would book it twice.
        _lost = new(() => !_isOut && Note != null, Recall);
    }

    private string Prefix => $"{_api} ";

    // What the book of deals says of a deed whose answer has not been booked.
    private string? Note => DealBook.FindAllOpen(Prefix).FirstOrDefault();

    /// <summary>An earlier deed without an answer is settled first. If it has taken place, it stands in for the new one.</summary>
    public void Post(GameRequest how, Action<T> onReply, Action? onFailure, params Fields fields)
    {
        if (!_isOut && Note == null)
        {
            Send(how, onReply, onFailure, fields);
            return;
        }

        onFailure?.Invoke();
        if (!_isOut)
        {
            var found = _found;
            _lost.Send(UIManager.GetInstance().HoldTapsUntil(() =>
            {
                if (found == _found)
                {
                    Send(how, onReply, onFailure, fields);
                }
            }));
        }
    }

    /// <summary>Asks for an answer that the end of the game has cut off.</summary>
    public void Resume() => _lost.Resume();

    /// <summary>The player has logged out.</summary>
    public void Forget()
    {
        _lost.Forget();
        (_show, _isOut) = (null, false);
    }

    private void Send(GameRequest how, Action<T> onReply, Action? onFailure, Fields fields)
    {
        var (note, answerHere) = (Prefix + $"{Guid.NewGuid():N}", UIManager.GetInstance().AnswerHere(isDeaf: false));
        DealBook.Open(note);
        (_isOut, _show) = (true, answer => answerHere(() => onReply(answer)));
        how.Post<T>(
            _api,
            answer =>
            {
                End(note);
                onReply(answer);
            },
            () =>
            {
                _isOut = false;
                onFailure?.Invoke();
                _lost.Send();
            },
            [.. fields, ("key", KeyOf(note))]);
    }

    private void Recall(Action onSettled, Action onNoAnswer)
    {
        var note = Note!;
        GameRequest.Report.Post<KeptAnswer>(
            "keptanswer",
            kept =>
            {
                var book = _show ?? _bookLate;
                End(note);
                if (kept.Answer != null && ReplyReader.TryRead<T>(kept.Answer, out var answer, out _))
                {
                    _found++;
                    book(answer);
                }

                onSettled();
            },
            onNoAnswer,
            ("api", _api),
            ("deed", KeyOf(note)));
    }

    private string KeyOf(string note) => note[Prefix.Length..];

    private void End(string note)
    {
        (_show, _isOut) = (null, false);
        DealBook.Drop(note);
    }
}
