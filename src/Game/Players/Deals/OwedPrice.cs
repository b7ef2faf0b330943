namespace Game.Players;

/// <summary>
/// Pays once for what the server grants, also when its answer gets lost: the server's own record of such grants (a count, or the time of
/// the last) then tells whether there was one.
/// </summary>
/// <param name="name">The deal's in the <see cref="DealBook"/>.</param>
/// <param name="pass">What the price is paid for.</param>
public sealed class OwedPrice(string name, CurrencyObtainPass pass)
{
    private bool _isAnswerDue;

    /// <summary>Call it with the request; it costs nothing yet.</summary>
    public void Owe(int currency, int amount, long record)
    {
        _isAnswerDue = true;
        var deal = DealBook.Open(name);
        (deal.Currency, deal.Amount, deal.Record) = (currency, amount, record);
    }

    /// <summary>The server has granted it.</summary>
    public void Pay()
    {
        _isAnswerDue = false;
        if (DealBook.FindOpen(name) is { } owed && DealBook.Settle(name) && owed.Amount > 0)
        {
            CoinProxy.GetInstance().TrySpend(owed.Currency, owed.Amount, pass);
        }
    }

    /// <summary>No answer will come, so the next look at the record decides.</summary>
    public void MissAnswer() => _isAnswerDue = false;

    /// <summary>Tells whether it has just paid for a grant whose answer got lost.</summary>
    public bool Settle(long record)
    {
        // What arrives before the answer may still show the record as it was.
        if (_isAnswerDue || DealBook.FindOpen(name) is not { } owed)
        {
            return false;
        }

        if (record <= owed.Record)
        {
            DealBook.Drop(name);
            return false;
        }

        Pay();
        return true;
    }
}
