namespace Game.Players;

/// <summary>
/// Pays once for what the server grants, also when its answer gets lost: the server's own record of such grants (a count, or the time of
/// the last) then tells whether there was one.
/// </summary>
/// <param name="name">The deal's in the <see cref="DealBook"/>.</param>
/// <param name="pass">What the price is paid for.</param>
public sealed class OwedPrice(string name, CurrencyObtainPass pass)
{
    /// <summary>Call it with the request; it costs nothing yet.</summary>
    public void Owe(int currency, int amount, long record)
    {
        var deal = DealBook.Open(name);
        (deal.Currency, deal.Amount, deal.Record, deal.IsAnswerDue) = (currency, amount, record, true);
    }

    /// <summary>The server has granted it.</summary>
    public void Pay()
    {
        if (DealBook.FindOpen(name) is { } owed && DealBook.Settle(name) && owed.Amount > 0)
        {
            CoinProxy.GetInstance().TrySpend(owed.Currency, owed.Amount, pass);
        }
    }

    /// <summary>The server has granted it for nothing, as it does only when what the price was for has not been granted.</summary>
    public void Withdraw() => DealBook.Drop(name);

    /// <summary>No answer will come, so the next look at the record decides.</summary>
    public void MissAnswer() => DealBook.FindOpen(name)?.IsAnswerDue = false;

    /// <summary>Tells whether it has just paid for a grant whose answer got lost.</summary>
    public bool Settle(long record)
    {
        if (DealBook.FindOpen(name) is not { IsAnswerDue: false } owed)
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
