namespace Game.Meta;

/// <summary>One reward of a pass: a currency by its id, or one of the kinds named here.</summary>
public sealed record PassPrize(int Kind, int Num, int[] Param1)
{
    public const int Role = 1;
    public const int RolePieces = 9;
    public const int ThemeSpirit = 888;
    public const int Drop = TaskTableData.DropAward;
    public const int RandomProps = 998;

    /// <summary>Random props whose draws count as summons.</summary>
    public const int SummonedProps = 999;

    private const int SurpriseQuality = 4;

    public bool IsSurprise => Kind is RandomProps or SummonedProps;

    /// <summary>What stands for the prize; none for a surprise.</summary>
    public DropResultItem? Goods => IsSurprise ? null : Kind switch
    {
        Drop => DropSystem.GetInstance().GetPossibleDrop(Num).Items[0],
        Role => new DropResultItem(DropContentItemType.Role, Param1[0], 1),
        RolePieces => new DropResultItem(DropContentItemType.RolePiece, Param1[0], Num),
        ThemeSpirit => new DropResultItem(DropContentItemType.ActivityMystic, Param1[0], 1),
        _ => DropResultItem.OfID(Kind, Num),
    };

    public static PassPrize OfDrop(int dropID) => new(Drop, dropID, []);

    public void ShowOn(ItemCard card)
    {
        if (Goods is { } goods)
        {
            card.Show(goods);
        }
        else
        {
            card.Show(new RewardLook(Localization.Format("task_box_surprise"), "icon-gift", SurpriseQuality, $"{Num}"));
        }
    }

    public DropResult Grant(CurrencyObtainPass reason)
    {
        if (Kind == Drop)
        {
            return DropSystem.GetInstance().Drop(Num, reason);
        }

        var goods = new DropResult(Goods is { } item
            ? [item]
            : PropTableDatas.GetInstance().GetShopRandomPropIDs(Param1, Num, addTimes: Kind == SummonedProps)
                .Select(drawn => DropResultItem.OfID(drawn.Key, drawn.Value)));
        DropSystem.GetInstance().DropByResult(goods, reason);
        return goods;
    }
}
