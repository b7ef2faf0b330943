/*
 * Indexes the skin rows by skin and star in CacheConfig, which has to run before lookups find
 * anything. The proxy reads rows from it, and the views take their looks and the order of skins.
 */
namespace Game.Growth;

/// <summary>The skins of the god weapon, star by star.</summary>
public sealed class GodWeaponAvatarTableDatas : ITableCache
{
    /// <summary>The weapon as it looks without a skin.</summary>
    public const string PlainIcon = "godweapon-plain";

    private const int PlainQuality = 4;

    private Dictionary<(int Skin, int Star), GodWeaponAvatarTableData> _rows = [];

    public int[] SkinIDs { get; private set; } = [];

    public static GodWeaponAvatarTableDatas GetInstance() => TableCache.Get<GodWeaponAvatarTableDatas>();

    /// <summary>
    /// Reads star 0, so name and icon do not change with stars; an ID without such a row gets the
    /// plain weapon.
    /// </summary>
    public static RewardLook LookOf(int godWeaponID) => GetInstance().GetTableData(godWeaponID, 0) is { } skin
        ? new RewardLook(Localization.Format(skin.nameKey), skin.iconName, skin.Price.Look.Quality)
        : new RewardLook(Localization.Format("godweapon_plain"), PlainIcon, PlainQuality);

    public void CacheConfig()
    {
        // A repeated pair of skin and star makes ToDictionary throw.
        _rows = Rows<GodWeaponAvatarTableData>.All.ToDictionary(row => (row.godWeaponID, row.starNum));
        SkinIDs = [.. _rows.Keys.Select(key => key.Skin).Distinct().Order()];
    }

    /// <summary>
    /// Null beyond the last star, which is how GetNextStar recognises the top.
    /// </summary>
    public GodWeaponAvatarTableData? GetTableData(int godWeaponID, int starNumber) => _rows.GetValueOrDefault((godWeaponID, starNumber));

    /// <summary>Tells which skin a material belongs to.</summary>
    public GodWeaponAvatarTableData? GetGodWeaponItemStar(int itemID) =>
        Rows<GodWeaponAvatarTableData>.All.FirstOrDefault(row => row.materialID_starUp == itemID);
}
