namespace Game.Roles;

/// <summary>Gives previews of the hero and partner screens something to show, by changing the account they run on.</summary>
internal static class RoleSamples
{
    /// <summary>A hero that a new player does not have.</summary>
    public const int Guest = 101;

    /// <summary>As many as the largest team.</summary>
    public const int OwnedHeroes = 9;

    private const int OwnedPartners = 9;

    private static SystemsManager Systems => SystemsManager.GetInstance();

    private static RoleProxyLogic Store => Systems.roleSystem.ProxyLogic;

    public static int Own(int roleID)
    {
        if (!Store.IsOwnThisRole(roleID))
        {
            Store.AddOneRole(roleID, notify: false);
        }

        return roleID;
    }

    /// <summary>Half a roster, the first heroes further grown than the last; answers the current hero.</summary>
    public static int GrowHeroes()
    {
        foreach (var (rank, roleID) in Systems.roleSystem.tableDatas.roleTableDatas.Keys.Index())
        {
            Store.AddRolePiece(roleID, 60 - 3 * rank);
            if (rank < OwnedHeroes && Store.GetRoleItemData(Own(roleID)) is { } hero)
            {
                hero.PromotionLv = Math.Max(0, 4 - rank);
                hero.RoleExp = Systems.roleSystem.LadderOf(roleID).Level(60 - 9 * rank)?.maxExpOfThisLevel - 1 ?? 0;
            }
        }

        Systems.roleSystem.OnRoleChanged();
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_EXP_CRYSTAL, 240, CurrencyObtainPass.Default);
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, 90, CurrencyObtainPass.Default);
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT, 25, CurrencyObtainPass.Default);
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_GOLD, 84_620_000, CurrencyObtainPass.Default);
        return Store.CurrentRoleID;
    }

    /// <summary>A step of growth that unlocks both an effect and a skill.</summary>
    public static UIRoleUpgradeModel Unlocks(int cellIndex)
    {
        var role = Systems.roleSystem.tableDatas.roleTableDatas[GrowHeroes()];
        return new UIRoleUpgradeModel(role.roleID, Systems.roleSystem)
        {
            PromotionLv = role.PromotionCell.unlockPromotionLevel,
            CellTableData = role.cellTableDatas[cellIndex],
            PassiveSkillID = role.skillTableDatas[0].skillID,
            PassiveSkillIcon = role.skillTableDatas[0].skillIcon,
            PassiveSkillLv = 3,
        };
    }

    /// <summary>Some partners, three of them placed, a free and a locked place; answers the first.</summary>
    public static PartnerMember GatherPartners()
    {
        var partners = Systems.Partner;
        foreach (var (rank, member) in partners.all.Take(OwnedPartners).Index())
        {
            Systems.PropGrowthSystem.AddProp(member.id, 1 + rank % 4);
            partners.UnlockSlot_ActivityTheme(rank % 4);
            if (rank < 3 && !member.present && partners.HaveVacancy())
            {
                partners.Present(member.id);
            }
        }

        return partners.all[0];
    }
}
