namespace Game.Rewards;

/// <summary>
/// Hands each reward to its owner. A feature that owns a kind plugs in from a start-up step:
/// <code>DropSystem.GetInstance().Output.Register(DropContentItemType.FishingBait, grant => ...);</code>
/// </summary>
public sealed class DropOutput
{
    private readonly Dictionary<DropContentItemType, Action<DropGrant>> _kinds;
    private readonly Dictionary<int, Action<DropGrant>> _foreignCurrencies = [];
    private readonly Dictionary<DropContentItemType, Func<int, DropResultItem?>> _duplicates = new()
    {
        [DropContentItemType.Role] = RoleProxyLogic.WorthOfDuplicate,
    };

    public DropOutput() => _kinds = new()
    {
        [DropContentItemType.Currency] = GrantCurrency,
        [DropContentItemType.Item] = static grant => MSG_DROP_ITEM.Post(grant.Item, grant.Source, grant.IsLast),
        [DropContentItemType.Role] = GrantRole,
        [DropContentItemType.RolePiece] = static grant => RoleProxy.GetInstance().AddRolePiece(grant.Item.ID, grant.Item.Count32),
        [DropContentItemType.HookCurrency] = GrantIdleGold,
        [DropContentItemType.SpecialProducts] = SpecialProducts.Grant,
        [DropContentItemType.Buff] = static grant => MSG_DROP_BUFF.Post(grant.Item, grant.Source),
        [DropContentItemType.Avatar] = GrantAvatar,
        [DropContentItemType.CommonItem] = static grant => BackpackProxy.GetInstance().AddCommonItem(grant.Item.ID, grant.Item.Count32),
        [DropContentItemType.RandomCommonItem] = GrantRandomSeals,
    };

    public SpecialProductOutput SpecialProducts { get; } = new();

    /// <summary>The gold of an idle minute, as the idle reward counts it.</summary>
    public Func<OperationData> IdleGoldSpeed { get; set; } = static () => OperationData.Zero;

    /// <summary>The gold that a reward of idle minutes is worth. The idle bonus counts once more on top of the idle speed.</summary>
    public static OperationData IdleGoldOf(DropResultItem item) =>
        DropSystem.GetInstance().Output.IdleGoldSpeed() * item.Amount
        * LevelBonuses.Of(GameConstants.NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_HANGING_UP);

    /// <summary>Installs the granter of a kind, in place of an earlier one.</summary>
    public void Register(DropContentItemType kind, Action<DropGrant> grant) => _kinds[kind] = grant;

    /// <summary>Installs the granter of a currency that a feature keeps outside the wallet.</summary>
    public void RegisterCurrency(int currencyID, Action<DropGrant> grant) => _foreignCurrencies[currencyID] = grant;

    /// <summary>Says what is paid in place of a thing that can be owned but once; null while the player does not own it.</summary>
    public void RegisterDuplicate(DropContentItemType kind, Func<int, DropResultItem?> worth) => _duplicates[kind] = worth;

    /// <summary>Turns a reward that the player owns already into what is paid in its place, and answers it.</summary>
    public DropResultItem TurnIfOwned(DropResultItem item)
    {
        if (_duplicates.GetValueOrDefault(item.Type)?.Invoke(item.ID) is { } worth)
        {
            (item.Type, item.ID, item.Count) = (worth.Type, worth.ID, worth.Count);
        }

        return item;
    }

    public void ProcessDropResultItem(DropResultItem item, CurrencyObtainPass pass, DropFlag source, bool isLastDropItem)
    {
        TurnIfOwned(item);
        if (!_kinds.TryGetValue(item.Type, out var grant))
        {
            DebugLog.Error("掉落类型错误");
            return;
        }

        // One failing owner must not cost the player the rest of the list.
        Guard.Run(grant, new DropGrant(item, pass, source, isLastDropItem), item.Type);
    }

    private void GrantCurrency(DropGrant grant)
    {
        var item = grant.Item;
        if (item.ID == GameConstants.CURRENCY_TYPE_ORE)
        {
            var factor = LevelBonuses.Of(GameConstants.NON_COMBAT_ATTRIBUTE_ADDITIONAL_REWARDS_FOR_ORE_GAIN).ToDouble();

            // The factor comes through a float, so a product that should be whole can fall just short of it.
            item.Count = (int)Math.Min((item.Count * factor) + 1e-4, int.MaxValue);
        }

        if (_foreignCurrencies.TryGetValue(item.ID, out var owner))
        {
            owner(grant);
            return;
        }

        AddToWallet(item, grant.Pass);
        MSG_DROP_CURRENCY.Post(item, grant.Source);
    }

    private static void GrantRole(DropGrant grant)
    {
        RoleProxy.GetInstance().AddOneRole(grant.Item.ID, grant.Item.Type_Role_Notify_Obtained);
        MSG_DROP_ROLE.Post(grant.Item, grant.Source);
    }

    private static void GrantIdleGold(DropGrant grant) =>
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_GOLD, IdleGoldOf(grant.Item), CurrencyObtainPass.商店);

    private static void GrantRandomSeals(DropGrant grant)
    {
        var item = grant.Item;
        var seals = GameConstants.CURRENCY_TYPE_GODWEAPON_GROUP;

        // A new list, because the copy shares its sub-items with the reward that it was made of.
        item.Items = [];
        for (long i = 0; i < item.Count; i++)
        {
            var id = seals[Rng.Range(1, seals.Count + 1)];
            if (item.Get(id) is { } listed)
            {
                listed.Count++;
                continue;
            }

            item.Items.Add(new DropResultItem(DropContentItemType.Currency, id, 1));
        }

        item.Items.ForEach(seal => AddToWallet(seal, grant.Pass));
        MSG_DROP_CURRENCY.Post(item, grant.Source);
    }

    private static void GrantAvatar(DropGrant grant)
    {
        var heads = HeadProxy.GetInstance();
        if (heads.tableDatas.TryGetValue(grant.Item.ID, out var avatar))
        {
            heads.AddAvatar(avatar.avatarType, grant.Item.ID);
        }
    }

    private static void AddToWallet(DropResultItem item, CurrencyObtainPass pass)
    {
        if (item.IsOperationCount)
        {
            CoinProxy.GetInstance().Gain(item.ID, item.OperationCount, pass);
            return;
        }

        CoinProxy.GetInstance().Gain(item.ID, item.Count, pass);
    }
}
