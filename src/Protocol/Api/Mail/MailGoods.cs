namespace Protocol;

/// <summary>One kind of goods in a mail. With <paramref name="IsOperationCount"/> the amount is Count x 10^Power.</summary>
public sealed record MailGoods(int Type, int ID, int Count, int IsOperationCount = 0, int Power = 0)
{
    private const int CurrencyKind = 1;

    public static MailGoods Currency(int id, int count) => new(CurrencyKind, id, count);
}
