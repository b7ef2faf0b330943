namespace Game.Growth;

/// <summary>One way to get stronger.</summary>
/// <param name="ID">The advice id.</param>
/// <param name="SystemOpen">The feature that must be open, or "-1".</param>
/// <param name="Jump">Where its button leads, or "-1" for advice without a button.</param>
/// <param name="CurrencyID">The currency that a video gives, or -1.</param>
/// <param name="DescribeKey">The advice in a few words.</param>
/// <param name="DefeatIcon">Its picture.</param>
/// <param name="Topic">What to look at to tell whether the player can act on it right now.</param>
/// <param name="LastLevel">The level after which the way pays nothing more, or 0.</param>
/// <param name="InPurse">The currency without which the way is none, or 0.</param>
[Table("level_defeat")]
public sealed record DefeatAdvice(
    int ID,
    string SystemOpen,
    string Jump,
    int CurrencyID,
    string DescribeKey,
    string DefeatIcon,
    DefeatAdvice.Subject Topic,
    int LastLevel,
    int InPurse)
{
    private const string None = "-1";

    // Its screen belongs to the main progress, which a theme does not show.
    private const int MainLineOnly = 202;

    private static readonly int[] NamedAttributes =
    [
        GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER,
        GameConstants.COMBAT_ATTRIBUTE_HP_MAX,
        GameConstants.COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED,
    ];

    public enum Subject
    {
        None,
        Growth,
        Hero,
        Gear,
        Partner,
        Skill,
        Blessing,
        Trait,
    }

    /// <summary>Whether the game has what the advice speaks of, be it still locked.</summary>
    public bool LeadsSomewhere => Jump == None || FeatureJumps.Exists(Jump);

    public bool EnableDisplay => LeadsSomewhere && (SystemOpen == None || SystemManagement.IsSystemOpen(SystemOpen))
        && (LastLevel == 0 || LevelReminder.GetInstance().PassCount(LastLevel) == 0)
        && (InPurse == 0 || CoinProxy.GetInstance().CanAfford(InPurse, 1));

    public bool EnableJump2OtherSystem => Jump != None && !(ID == MainLineOnly && Battlefield.IsThemeRunning);

    /// <summary>Whether it leads to a feature that is still to be unlocked.</summary>
    public bool IsLocked => TableDatas.HasID_SystemOpen(Jump) && !SystemManagement.IsSystemOpen(Jump);

    public bool EnableDisplayVideoButton => CurrencyID > 0;

    /// <summary>Whether the player already has what it takes to follow the advice.</summary>
    public bool IsReady => Topic switch
    {
        Subject.Growth => FindGrowth(SystemsManager.GetInstance().AttributeGrowthSystem) != 0,
        Subject.Hero => CanLevelHero(SystemsManager.GetInstance().roleSystem),
        Subject.Gear => !SystemsManager.GetInstance().EquipmentSystem.IsWearingMaxBonusEquipment(PropGrowthSystem.Any),
        Subject.Partner => CanUsePartner(SystemsManager.Current.Partner),
        Subject.Skill => CanRaiseSkill(SystemsManager.Current.PropGrowthSystem),
        Subject.Blessing => CanBeBlessed(SystemsManager.GetInstance().BlessingBuffSystem),
        Subject.Trait => CanRollTraits(),
        _ => false,
    };

    /// <summary>The key of the small line below the advice, or null when it has none.</summary>
    public string? ReasonKey => Topic == Subject.None ? null : DescribeKey + (IsReady ? "_ready" : "_why");

    /// <summary>Of the attributes that the advice names, the cheapest that the player can pay to raise; or 0.</summary>
    public static int FindGrowth(AttributeGrowthSystem growth) => NamedAttributes
        .Where(id => !growth.IsLocked(id) && !growth.IsMaxLv(id) && growth.GetCurrentIntensifyPrice(id) <= growth.Funds)
        .OrderBy(growth.GetCurrentIntensifyPrice).FirstOrDefault();

    private static bool CanLevelHero(RoleSystem roles) =>
        CoinProxy.GetInstance().CanAfford(roles.CurrencyType_Intensify, RoleSystem.ConsumeExpCrystal)
        && roles.OwnedRoles.Any(role => !roles.IsAtLevelCap(role.roleID));

    private static bool CanRaiseSkill(PropGrowthSystem props) =>
        props.tableDatas.GetPropIDsByPropType(GameConstants.PROP_TYPE_SKILL).Any(id => SkillProp.Of(id, props) is { CanUpgrade: true });

    private static bool CanBeBlessed(BlessingBuffSystem blessings) => blessings.tableDatas.BuffTypes.Any(type =>
        blessings.EnbaleCollectBuff(type)
        && (blessings.IsFreeCollect(type) || !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(BlessingBuffSystem.GetAdID(type))));

    private static bool CanRollTraits() =>
        CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_PECULIARITY, TraitSystem.Cost)
        && !TraitProxy.GetInstance().HasAllAndMaxLevel();

    private static bool CanUsePartner(PartnerSystem partners) =>
        partners.doesShowIntensifyReddot || (partners.HaveVacancy() && partners.all.Exists(member => member.possess && !member.present));
}
