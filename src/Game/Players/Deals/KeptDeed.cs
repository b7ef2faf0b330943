using Fields = (string Name, object Value)[];

namespace Game.Players;

/// <summary>
/// A deed that costs or earns something only if the server does it, such as a fight or the founding of a union. The server does it once and
/// keeps the answer: when that gets lost, or the game is killed before it has saved what came of it, the device asks until it knows, also
/// after a restart. Make it with the singleton that it belongs to.
/// </summary>
public sealed class KeptDeed<T>
{
    private readonly string _api;
    private readonly OwedReport _lost;
    private Action<T>? _show;
    private bool _isOut;
    private int _found;

    /// <param name="api">The server keeps the latest answer of each.</param>
    public KeptDeed(string api)
    {
        _api = api;

        // An answer that may still come is not lost, and asking for it would book it twice.
        _lost = new(() => !_isOut && Note != null, Recall);
        KeptDeeds.GetInstance().Resumed.Add(() => _lost.Resume());
        KeptDeeds.GetInstance().Forgotten.Add(Forget);
    }

    /// <summary>Tells what has been done from what has been refused, which costs nothing.</summary>
    public Func<T, bool> IsDone { private get; init; } = static _ => true;

    /// <summary>What a price is paid for.</summary>
    public CurrencyObtainPass Pass { private get; init; }

    /// <summary>Books what has been done, besides the price, when nobody waits for the answer any more.</summary>
    public Action<T> BookLate { private get; init; } = static _ => { };

    /// <summary>An answer that had to be asked for is still shown, as with a fight. For others a later look knows more.</summary>
    public bool IsShownLate { private get; init; }

    /// <summary>The server takes it as a GET.</summary>
    public bool IsGet { private get; init; }

    private string Prefix => $"{_api} ";

    // What the book of deals says of a deed whose answer has not been booked.
    private string? Note => DealBook.FindAllOpen(Prefix).FirstOrDefault();

    /// <summary>An earlier deed without an answer is settled first. If it has taken place, it stands in for the new one.</summary>
    public void Post(GameRequest how, Action<T> onReply, Action? onFailure, params Fields fields) =>
        Post(how, default, onReply, onFailure, fields);

    /// <inheritdoc cref="Post(GameRequest, Action{T}, Action, Fields)"/>
    /// <param name="price">Taken from the wallet once the deed has been done.</param>
    public void Post(GameRequest how, (int Currency, int Amount) price, Action<T> onReply, Action? onFailure, params Fields fields)
    {
        if (!_isOut && Note == null)
        {
            Send(how, price, onReply, onFailure, fields);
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
                    Send(how, price, onReply, onFailure, fields);
                }
            }));
        }
    }

    private void Forget()
    {
        _lost.Forget();
        (_show, _isOut) = (null, false);
    }

    private void Send(GameRequest how, (int Currency, int Amount) price, Action<T> onReply, Action? onFailure, Fields fields)
    {
        var (note, answerHere) = (Prefix + $"{Guid.NewGuid():N}", UIManager.GetInstance().AnswerHere(isDeaf: false));
        var deal = DealBook.Open(note);
        (deal.Currency, deal.Amount) = price;
        (_isOut, _show) = (true, IsShownLate ? answer => answerHere(() => onReply(answer)) : null);
        fields = [.. fields, ("key", KeyOf(note))];
        if (IsGet)
        {
            how.Get<T>(_api, OnReply, OnFailure, fields);
        }
        else
        {
            how.Post<T>(_api, OnReply, OnFailure, fields);
        }

        void OnReply(T answer)
        {
            End(note, IsDone(answer));
            onReply(answer);
        }

        void OnFailure()
        {
            _isOut = false;
            onFailure?.Invoke();
            _lost.Send();
        }
    }

    private void Recall(Action onSettled, Action onNoAnswer)
    {
        var note = Note!;
        GameRequest.Report.Post<KeptAnswer>(
            "keptanswer",
            kept =>
            {
                Book(note, kept.Answer);
                onSettled();
            },
            onNoAnswer,
            ("api", _api),
            ("deed", KeyOf(note)));
    }

    private void Book(string note, string? kept)
    {
        var show = _show;
        if (kept == null || !ReplyReader.TryRead<T>(kept, out var answer, out _))
        {
            End(note, isDone: false);
            return;
        }

        var isDone = IsDone(answer);
        End(note, isDone);
        if (isDone)
        {
            _found++;
            (show ?? BookLate)(answer);
        }
        else
        {
            show?.Invoke(answer);
        }
    }

    private string KeyOf(string note) => note[Prefix.Length..];

    // The price is paid in the save that forgets the note, so neither comes without the other.
    private void End(string note, bool isDone)
    {
        (_show, _isOut) = (null, false);
        if (isDone && DealBook.FindOpen(note) is { Amount: > 0 } owed)
        {
            // The player may have spent some of it since, as a deed without an answer costs nothing until it is known.
            var wallet = CoinProxy.GetInstance();
            wallet.TrySpend(owed.Currency, Math.Min(owed.Amount, (long)wallet.GetBalance(owed.Currency)), Pass);
        }

        DealBook.Drop(note);
    }
}
