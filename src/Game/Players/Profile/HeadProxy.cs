/*
 * Keeps, for each avatar kind, a list of owned ids and a list of seen ids, plus the time each
 * avatar was obtained. ListsOf turns a kind into its two lists, and the methods that grant,
 * remove, mark or test an avatar go through it. OnFinishedAfter grants the starting avatars and
 * only then has PlayerInfoProxy pick a head icon. Update compares obtain times with the table's
 * lifetimes; an expired avatar leaves the lists first, and then PlayerInfoProxy replaces it if it
 * was in use.
 */
using System.Globalization;
using static Game.Players.HeadProxy.AvatarTableData;

namespace Game.Players;

/// <summary>Which avatars the player owns and has looked at, and when timed ones run out. The profile knows which are in use.</summary>
public sealed partial class HeadProxy : ArchiveStore<HeadProxy, RTSHeadIconData>
{
    /// <summary>
    /// Being below zero, it makes ExitRedDot ask about the whole kind. As the text "-1" it marks a
    /// profile without a head icon.
    /// </summary>
    public const int NoAvatar = -1;

    private static readonly AvatarType[] Kinds = Enum.GetValues<AvatarType>();

    /// <summary>
    /// Rebuilt by each countdown and not part of the saved data; it holds only avatars with time
    /// left.
    /// </summary>
    private readonly Dictionary<int, string> _remainingTime = [];
    private float _timer;

    public IReadOnlyDictionary<int, AvatarTableData> tableDatas => TableCache.Get<AvatarIndex>().ById;

    public bool IsOwnAvatar(AvatarType type, int id) => ListsOf(type).Owned?.Contains(id) == true;

    /// <summary>
    /// Compares with the id after fallback, so an avatar that stands in for a lost one counts as in
    /// use.
    /// </summary>
    public bool IsUsing(AvatarType type, int id) => PlayerInfoProxy.GetInstance().GetAvatarID(type) == TextOf(id);

    /// <summary>The first owned avatar of the kind, or <see cref="NoAvatar"/>.</summary>
    public int GetDefault(AvatarType type) => ListsOf(type).Owned is { } owned && owned.Count() > 0 ? owned[0] : NoAvatar;

    public int GetUserRandomHeadIcon() => Data.HeadIcons.Count() is > 0 and var count ? Data.HeadIcons[Rng.Cosmetic.Next(count)] : NoAvatar;

    /// <summary>How long a timed avatar has left, as of the last second; empty for any other.</summary>
    public string GetRemainingTime(int avatarID) => _remainingTime.GetValueOrDefault(avatarID, "");

    /// <summary>Granting an owned avatar again restarts its lifetime.</summary>
    public void AddAvatar(AvatarType type, int id)
    {
        AddOnce(ListsOf(type).Owned, id);
        KeepAvatarObtainTime(id);
    }

    public void AddHeadIconByObtainRole(int roleID)
    {
        // A role that no ComesWithRole row names in getType_Parameter grants nothing.
        if (Rows<AvatarTableData>.All.FirstOrDefault(row => row.getType == ComesWithRole && row.getType_Parameter == roleID) is { } icon)
        {
            AddAvatar(AvatarType.HeadIcon, icon.id);
        }
    }

    public void KeepAvatarObtainTime(int id) => Data.Id2ObtainTime[id] = TimeHelper.GetTimeStamp();

    public void RemoveAvatar(AvatarType type, int id)
    {
        var (owned, seen) = ListsOf(type);
        owned?.Remove(id);
        // ExitRedDot compares the sizes of the two lists, so a seen id must not outlive its owned
        // one. An avatar granted again later also counts as new.
        seen?.Remove(id);
        // Without an obtain time, Update passes over the row instead of removing it again every
        // second.
        Data.Id2ObtainTime.TryRemove(id);
    }

    /// <summary>Whether the avatar has not been looked at; for an id below zero, whether any of its kind has not.</summary>
    public bool ExitRedDot(AvatarType type, int id = NoAvatar) =>
        ListsOf(type) is ({ } owned, { } seen) && (id < 0 ? seen.Count() < owned.Count() : !seen.Contains(id));

    public bool ExitRedDot_All() => Array.Exists(Kinds, static kind => GetInstance().ExitRedDot(kind));

    /// <summary>
    /// Pass owned ids only, since the check for a whole kind compares counts: with 7 and 8 owned
    /// and 7 seen, 1 &lt; 2 keeps the red dot.
    /// </summary>
    public void AddClickRecord(AvatarType type, int id) => AddOnce(ListsOf(type).Seen, id);

    /// <summary>Grants what everybody owns and what comes with the player's roles.</summary>
    public override void OnFinishedAfter()
    {
        foreach (var row in Rows<AvatarTableData>.All)
        {
            if (row.getType == OwnedByEveryone
                || (row.getType == ComesWithRole && RoleProxy.GetInstance().IsOwnThisRole(row.getType_Parameter)))
            {
                AddAvatar(row.avatarType, row.id);
            }
        }

        // Kinds holds the declared AvatarType values and ListsOf has lists for all four, so Owned
        // is not null here.
        foreach (var id in Kinds.SelectMany(kind => ListsOf(kind).Owned!))
        {
            KeepAvatarObtainTime(id);
        }

        _remainingTime.Clear();
        // Must follow the grants: the pick is drawn from the owned head icons and gives NoAvatar
        // while there are none.
        PlayerInfoProxy.GetInstance().RandomHeadIcon();
    }

    /// <summary>Once a second, takes away the avatars whose time is up.</summary>
    [GameStep(GamePhase.Logic, 16)]
    public void Update(float deltaTime)
    {
        _timer += deltaTime;
        if (_timer < 1)
        {
            return;
        }

        // The excess is dropped, so steps of 0.4 count down at about 1.2 and 2.4. Time left comes
        // from timestamps and does not drift with it.
        _timer = 0;
        _remainingTime.Clear();
        var now = TimeHelper.GetTimeStamp();
        // Walks the cached table rows, not the owned lists, so CountDown can remove avatars during
        // the loop.
        foreach (var row in TableCache.Get<AvatarIndex>().Timed)
        {
            if (Data.Id2ObtainTime.TryGetValue(row.id, out var obtained))
            {
                // Obtained at 1000 with a limit of 600, an avatar has 100 seconds left at 1500 and
                // is taken away at 1600, when the result reaches zero.
                CountDown(row, obtained + row.limitTime - now);
            }
        }
    }

    /// <summary>
    /// Ids are compared as text, so they must be written the same way under every culture.
    /// </summary>
    internal static string TextOf(int id) => id.ToString(CultureInfo.InvariantCulture);

    private static void AddOnce(KwdList<int>? list, int id)
    {
        // Comparing with false also rules out a null list, so an unknown kind adds nothing.
        if (list?.Contains(id) == false)
        {
            list.Add(id);
        }
    }

    private void CountDown(AvatarTableData row, long remaining)
    {
        if (remaining > 0)
        {
            _remainingTime[row.id] = TimeHelper.GeneralTimeFormat_3Parts(remaining);
            return;
        }

        // Removal comes first because the replacement is chosen among owned avatars; otherwise the
        // expired one could be picked again.
        RemoveAvatar(row.avatarType, row.id);
        PlayerInfoProxy.GetInstance().HandleUsingAvatar_losing(row.avatarType, TextOf(row.id));
    }

    private (KwdList<int>? Owned, KwdList<int>? Seen) ListsOf(AvatarType type) => type switch
    {
        AvatarType.HeadIcon => (Data.HeadIcons, Data.HeadIcons_reddot),
        AvatarType.HeadFrame => (Data.HeadFrames, Data.HeadFrames_reddot),
        AvatarType.TitleFrame => (Data.TitleFrames, Data.TitleFrames_reddot),
        AvatarType.NickNameColor => (Data.NickNameColors, Data.NickNameColors_reddot),
        _ => default,
    };

    private sealed class AvatarIndex : ITableCache
    {
        public Dictionary<int, AvatarTableData> ById { get; private set; } = [];

        public AvatarTableData[] Timed { get; private set; } = [];

        public void CacheConfig()
        {
            ById = Rows<AvatarTableData>.All.ToDictionary(row => row.id);
            // Rows with a limit of zero or less stay out and so never expire.
            Timed = [.. ById.Values.Where(row => row.limitTime > 0)];
        }
    }
}
