/*
 * Holds the saved state of the god weapon and the rules for raising it. Parts rise up to the limit
 * of the current stage, and the stage can rise once no part is below that limit. Both purchases
 * run through Buy, which spends, changes the data and then has GodWeaponSystem refill its bonuses.
 * Skins are only recorded here; GodWeaponAvatarSystem takes their payment and triggers the refill.
 */
namespace Game.Growth;

/// <summary>Keeps the god weapon's stage, parts and skins, and raises the first two.</summary>
public sealed class GodWeaponProxy : ArchiveStore<GodWeaponProxy, RTSGodWeaponData>
{
    /// <summary>
    /// Stands for whichever skin is worn; it differs from 0, the stored value for no skin.
    /// </summary>
    public const int WornSkin = -1;

    public GodWeaponTableDatas tableDatas => TableCache.Get<GodWeaponTableDatas>();

    public int Stage => Data.Stage;

    public KwdDictionary<int, int> PartLevelDic => Data.PartLevelDic;

    public KwdDictionary<int, int> SkinLevelDic => Data.SkinLevelDic;

    public int SkinID
    {
        get => Data.SkinID;
        set
        {
            // Setting the same ID again posts nothing. The value is stored before the message goes
            // out, so a receiver that reads the proxy finds the new skin.
            if (value != Data.SkinID)
            {
                Data.SkinID = value;
                MSG_GOD_WEAPON_AVATER_CHANGED.Post(value);
            }
        }
    }

    /// <summary>
    /// Covers stage and parts only; skins have their own check in EnableUpStarCurrency.
    /// </summary>
    public bool CanGrow => (EnbaleUpStage() && EnableUpStageCurrency()) || EnableUpLevelCurrency();

    private static GodWeaponAvatarTableDatas Skins => GodWeaponAvatarTableDatas.GetInstance();

    public override void OnDeserialization(string data)
    {
        base.OnDeserialization(data);
        // A save may hold a stage above the table's highest: a saved 12 becomes 10 when the table
        // ends at 10.
        if (Stage > tableDatas.MaxStage)
        {
            Data.Stage = tableDatas.MaxStage;
        }
    }

    public int GetPartLevel(int part) => PartLevelDic.GetValueOrDefault(part);

    public int GetLimitLevel() => tableDatas.GetLimitLevel(Stage);

    public (int Currency, int Amount)? GetUpLevelCost(int part) => tableDatas.GetUpLevelCost(Stage, part, GetPartLevel(part));

    /// <summary>
    /// With a limit of 10 and levels 10, 10, 10, 10, 9, EnableUpLevel returns part 5 and the stage
    /// has to wait; only 0 lets it through.
    /// </summary>
    public bool EnbaleUpStage() => Stage < tableDatas.MaxStage && EnableUpLevel() == 0;

    public bool EnableUpStageCurrency() => CanAfford(tableDatas.GetUpstageCost(Stage));

    public bool EnableUpLevel(int part) => GetPartLevel(part) < GetLimitLevel();

    /// <summary>The first part below the limit; 0 when there is none.</summary>
    public int EnableUpLevel() => Array.Find(GodWeaponTableDatas.Parts, EnableUpLevel);

    /// <summary>
    /// Compares against the rounded-up price, so a product of 10.4 asks for 11, whereas UpLevel
    /// charges what GetUpLevelCost returns.
    /// </summary>
    public bool EnableUpLevelCurrency(int part) =>
        EnableUpLevel(part) && tableDatas.GetInvitingBalance(Stage, part, GetPartLevel(part)) is { } balance && CanAfford(balance);

    public bool EnableUpLevelCurrency() => Array.Exists(GodWeaponTableDatas.Parts, EnableUpLevelCurrency);

    /// <summary>
    /// The price is that of the stage being left, because it is looked up before the increment.
    /// </summary>
    public bool UpStage() => EnbaleUpStage() && Buy(tableDatas.GetUpstageCost(Stage), () => Data.Stage++);

    /// <summary>
    /// Spending comes last, so a part at the limit or a level without a row costs nothing.
    /// </summary>
    public bool UpLevel(int part) =>
        EnableUpLevel(part) && GetUpLevelCost(part) is { } cost && Buy(cost, () => PartLevelDic[part] = GetPartLevel(part) + 1);

    public bool IsOwnedSkin(int skinID, out int starNumber) => SkinLevelDic.TryGetValue(skinID, out starNumber);

    /// <summary>An owned skin keeps its stars.</summary>
    public void UnlockSKin(int skin)
    {
        if (!IsOwnedSkin(skin, out _))
        {
            SkinLevelDic[skin] = 0;
        }
    }

    public void UpgradeSkin(int skinID)
    {
        if (IsOwnedSkin(skinID, out var star))
        {
            // Does not look for a top star itself; BuyNextStar calls it only after finding the
            // next row.
            SkinLevelDic[skinID] = star + 1;
        }
    }

    /// <summary>The row of a skin at the player's stars, or at star 0 while it is not owned.</summary>
    public GodWeaponAvatarTableData? GetSkin(int skinID) => Skins.GetTableData(skinID, SkinLevelDic.GetValueOrDefault(skinID));

    /// <summary>The row that unlocks a skin or adds its next star; null at the top.</summary>
    public GodWeaponAvatarTableData? GetNextStar(int skinID) =>
        Skins.GetTableData(skinID, IsOwnedSkin(skinID, out var star) ? star + 1 : 0);

    public bool EnableUpStarCurrency(int skinid) => GetNextStar(skinid)?.Price.IsAffordable == true;

    public bool EnableUpStarCurrency() => Array.Exists(Skins.SkinIDs, EnableUpStarCurrency);

    /// <summary>Null stands for the hero's own attacks.</summary>
    public int[]? GodWeaponNormalAttackSkillIDs(int godWeaponAvatarID) =>
        GetSkin(godWeaponAvatarID == WornSkin ? SkinID : godWeaponAvatarID)?.skillID_normalAttack is [_, ..] attacks ? attacks : null;

    protected override RTSGodWeaponData CreateData()
    {
        var data = base.CreateData();
        // New data gets an explicit level 0 for parts 1 to 5, though GetPartLevel reads a missing
        // entry as 0 too.
        Array.ForEach(GodWeaponTableDatas.Parts, part => data.PartLevelDic[part] = 0);
        return data;
    }

    private static bool CanAfford((int Currency, int Amount) cost) => CoinProxy.GetInstance().CanAfford(cost.Currency, cost.Amount);

    private static bool Buy((int Currency, int Amount) cost, Action raise)
    {
        if (!CoinProxy.GetInstance().TrySpend(cost.Currency, cost.Amount, CurrencyObtainPass.GodWeapon))
        {
            return false;
        }

        // Runs only once the currency is spent, and before FillParameters, which reads the new
        // stage and levels from this proxy.
        raise();
        SystemsManager.GetInstance().godWeaponSystem.FillParameters();
        return true;
    }
}
