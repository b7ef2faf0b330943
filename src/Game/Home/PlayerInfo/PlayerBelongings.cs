/*
 * Reads a PvpPlayerInfoModel and builds display cells from it, keeping no state of its own. Gear
 * returns six fixed places, where null marks an empty one, so the position tells what kind of
 * thing it is. Lists returns titled lists without gaps, each passed through Cells, which drops
 * nulls and blanks and limits the length. Ids are converted with saturation, so one too large for
 * an int becomes int.MaxValue rather than wrapping round to another valid id.
 */
namespace Game.Home;

/// <summary>
/// Turns another player's record into the cells of the info screen. The record may be partial or hostile: whatever is missing is empty.
/// </summary>
public static class PlayerBelongings
{
    /// <summary>
    /// The quality given to looks built here for plain wings, the plain legendary weapon and the
    /// stones.
    /// </summary>
    private const int Splendid = 5;
    /// <summary>
    /// Bounds each list, however many entries the record brings.
    /// </summary>
    private const int MostOfAKind = 18;
    private const string SpiritsKey = "玩家信息key07";

    /// <summary>Weapon, shield, ring, toy, wings and legendary weapon.</summary>
    public static PlayerBelonging?[] Gear(PvpPlayerInfoModel player) =>
    [
        PlayerBelonging.OfProp(player.Weapon),
        PlayerBelonging.OfProp(player.Shield),
        player.Ring is { } ring && Rows<RingTableData>.Find(int.CreateSaturating(ring.PropId)) is { } kind
            ? new(kind.Look, ring.PropLevel)
            : null,
        PlayerBelonging.OfToy(player.Toy),
        player.AvatarID > 0
            ? PlayerBelonging.OfWings(player.AvatarID)
            : Plain(player.AvatarUnLock, "role_gear_wings", "icon-ft-wings"),
        player.GodWeaponId > 0
            ? Skin(new PropData { PropId = player.GodWeaponId })
            : Plain(player.GodWeaponUnLock, "godweapon_plain", GodWeaponAvatarTableDatas.PlainIcon),
    ];

    /// <summary>Each list under the key of its title; only that of the spirits is left out when it is empty.</summary>
    public static List<(string TitleKey, List<PlayerBelonging> Things)> Lists(PvpPlayerInfoModel player)
    {
        (string TitleKey, List<PlayerBelonging> Things)[] lists =
        [
            ("玩家信息key02", Cells(player.Roles, PlayerBelonging.OfRole)),
            ("玩家信息key03", Cells(player.Skills, PlayerBelonging.OfProp)),
            ("玩家信息key04", Cells(player.Partners, PlayerBelonging.OfProp)),
            ("玩家信息key05", Cells(player.Remains, PlayerBelonging.OfRemain)),
            ("玩家信息key06", Cells(player.Gems, PlayerBelonging.OfProp)),
            (SpiritsKey, Cells(Spirits(player.Constellation), spirit => spirit)),
            ("查看角色神器1", Cells(player.GodWeaponStones?.Order(), stone => Stone(stone, player.GodWeaponStoneStage))),
            ("查看角色神器2", Cells(player.GodWeaponAvatars, Skin)),
        ];
        // An empty list keeps its title on the screen, except that of the spirits.
        return [.. lists.Where(list => list.Things.Count > 0 || list.TitleKey != SpiritsKey)];
    }

    /// <summary>
    /// The order of steps matters: null entries go before the limit and don't use it up, but
    /// entries that can't be described or look blank go after it. With 20 entries, of which two
    /// among the first 18 are blank, 16 cells remain and the last two entries are not tried.
    /// </summary>
    private static List<PlayerBelonging> Cells<T>(IEnumerable<T?>? entries, Func<T, PlayerBelonging?> describe) where T : class =>
        [.. (entries ?? []).OfType<T>().Take(MostOfAKind).Select(describe).OfType<PlayerBelonging>().Where(thing => !thing.Look.IsBlank)];

    /// <summary>
    /// A missing constellation, or one without data, gives no spirits; the check precedes the call
    /// that reads it.
    /// </summary>
    private static IEnumerable<PlayerBelonging> Spirits(Constellation? sky) => sky?.Data == null
        ? []
        : CollectionBuffSystem.GetMysticSkillIdsByOtherPlayer(sky).Select(lit => new PlayerBelonging(lit.Spirit.Look, Stars: lit.Stars));

    /// <summary>
    /// Only the value 1 counts as unlocked; any other leaves the place empty.
    /// </summary>
    private static PlayerBelonging? Plain(int unlocked, string nameKey, string icon) =>
        unlocked == 1 ? new(new RewardLook(Localization.Format(nameKey), icon, Splendid)) : null;

    /// <summary>
    /// The level of a skin is shown as stars. Gear passes an id alone, so the worn weapon brings no
    /// level of its own.
    /// </summary>
    private static PlayerBelonging Skin(PropData skin) =>
        new(GodWeaponAvatarTableDatas.LookOf(int.CreateSaturating(skin.PropId)), Stars: skin.PropLevel);

    private static PlayerBelonging Stone(PropData stone, int stage)
    {
        var limit = GodWeaponProxy.GetInstance().tableDatas.GetLimitLevel(stage);
        // A limit below 1 counts as complete, which also avoids dividing by zero. Otherwise level
        // 30 of 40 gives 0.75, shown as 75%, and a level above the limit stays at 100%.
        var share = limit < 1 ? 1 : Math.Clamp((double)stone.PropLevel / limit, 0, 1);
        // A stone whose id is not in the group takes the look of the general currency.
        var seal = GameConstants.CURRENCY_TYPE_GODWEAPON_GROUP.GetValueOrDefault(
            int.CreateSaturating(stone.PropId), GameConstants.CURRENTY_TYPE_GOD_WEAPON_ALL);
        var look = RewardLook.Of(new DropResultItem(DropContentItemType.Currency, seal, 0));
        return new(look with { Quality = Splendid, Count = $"{share * 100:0}%" }, Stars: stage);
    }
}
