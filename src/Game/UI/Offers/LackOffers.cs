/// <summary>What can be offered for a missing currency. The shop adds its shelves when it starts.</summary>
public sealed class LackOffers : SingletonObject<LackOffers>
{
    /// <summary>
    /// Builds a shelf below a parent and answers its cards; the scope ends with the pop-up, and the action hears each payment id bought.
    /// </summary>
    public delegate IReadOnlyList<Widget> ShelfBuilder(int shelfId, Widget parent, Scope scope, Action<int> onPurchased);

    public ShelfBuilder? BuildShelf { get; set; }

    /// <summary>Whether the game has any way to more of a currency, be it still locked; null when no row lists its ways.</summary>
    public bool? HasWaysTo(int currency)
    {
        if (!TableDatas.HasId(UILackModel.TableName, currency))
        {
            return null;
        }

        var lack = new UILackModel(currency);
        return lack.Ways.Any(way => way.IsBuilt) || (lack.shelfId > 0 && BuildShelf != null);
    }
}
