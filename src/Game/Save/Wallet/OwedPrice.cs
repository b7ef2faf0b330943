namespace Game.Save;

/// <summary>
/// Pays once for what the server grants, also when its answer gets lost: the server's own record of such grants (a count, or the time of
/// the last) then tells whether there was one.
/// </summary>
/// <param name="debt">Where the debt is saved.</param>
/// <param name="pass">What the price is paid for.</param>
public sealed class OwedPrice(Func<RTSOwedPrice> debt, CurrencyObtainPass pass)
{
    private bool _isAnswerDue;

    /// <summary>Call it with the request; it costs nothing yet.</summary>
    public void Owe(int currency, int amount, long record)
    {
        _isAnswerDue = true;
        (debt().Currency, debt().Amount, debt().Record) = (currency, amount, record);
    }

    /// <summary>The server has granted it.</summary>
    public void Pay()
    {
        if (debt() is { Currency: > 0, Amount: > 0 } owed)
        {
            CoinProxy.GetInstance().TrySpend(owed.Currency, owed.Amount, pass);
        }

        Drop();
    }

    /// <summary>No answer will come, so the next look at the record decides.</summary>
    public void MissAnswer() => _isAnswerDue = false;

    /// <summary>Tells whether it has just paid for a grant whose answer got lost.</summary>
    public bool Settle(long record)
    {
        // What arrives before the answer may still show the record as it was.
        if (_isAnswerDue || debt().Currency == 0)
        {
            return false;
        }

        if (record <= debt().Record)
        {
            Drop();
            return false;
        }

        Pay();
        return true;
    }

    private void Drop() => (_isAnswerDue, debt().Currency) = (false, 0);
}
