namespace Game.Meta;

/// <summary>One reward of a pass: a currency by its id, or one of the kinds named here.</summary>
public sealed record PassPrize(int Kind, int Num, int[] Param1)
{
    public const int Role = 1;
    public const int Toy = 2;
    public const int RolePieces = 9;
    public const int ThemeSpirit = 888;
    public const int Drop = TaskTableData.DropAward;
    public const int RandomProps = 998;

    /// <summary>Random props whose draws count as summons.</summary>
    public const int SummonedProps = 999;

    private const int SurpriseQuality = 4;
    private const int LargeBox = 35;
    private const int GrandBox = 105;

    /// <summary>Begins with the quality of a toy.</summary>
    public int[] Param2 { get; init; } = [];

    /// <summary>The title and the text of the bubble that explains the prize; empty for its usual tips.</summary>
    public (string TitleKey, string TextKey) Tips { get; init; } = ("", "");

    public bool IsSurprise => Kind is RandomProps or SummonedProps;

    /// <summary>What stands for the prize; none for a surprise and for a toy.</summary>
    public DropResultItem? Goods => Contents.FirstOrDefault();

    /// <summary>Everything that the prize is known to hold.</summary>
    public IReadOnlyList<DropResultItem> Contents => Kind switch
    {
        RandomProps or SummonedProps or Toy => [],
        Drop => DropSystem.GetInstance().GetPossibleDrop(Num).Items,
        Role => [new DropResultItem(DropContentItemType.Role, Param1[0], 1)],
        RolePieces => [new DropResultItem(DropContentItemType.RolePiece, Param1[0], Num)],
        ThemeSpirit => [new DropResultItem(DropContentItemType.ActivityMystic, Param1[0], 1)],
        _ => [DropResultItem.OfID(Kind, Num)],
    };

    private string BoxIcon => Num switch
    {
        LargeBox => "icon-gift-pair",
        GrandBox => "icon-gift-pile",
        _ => "icon-gift",
    };

    public static PassPrize OfDrop(int dropID) => new(Drop, dropID, []);

    public void ShowOn(ItemCard card)
    {
        if (Goods is { } goods)
        {
            card.Show(goods);
            card.Count.Text = Kind == Role ? "" : card.Count.Text;
        }
        else
        {
            card.Show(Kind == Toy
                ? RewardLook.OfToy(Param1[0], Param2[0])
                : new RewardLook(Localization.Format("task_box_surprise"), BoxIcon, SurpriseQuality, $"{Num}"));
        }
    }

    public DropResult Grant(CurrencyObtainPass reason)
    {
        if (Kind == Drop)
        {
            return DropSystem.GetInstance().Drop(Num, reason);
        }

        if (Kind == Toy)
        {
            SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Toys);
            ToyProxy.GetInstance().AddToy(Param1[0], Param2[0]);
            return new DropResult();
        }

        var goods = IsSurprise
            ? [.. PropTableDatas.GetInstance().GetShopRandomPropIDs(Param1, Num, addTimes: Kind == SummonedProps)
                .Select(drawn => DropResultItem.OfID(drawn.Key, drawn.Value))]
            : Contents;
        return DropSystem.GetInstance().DropByResult(goods, reason);
    }
}
