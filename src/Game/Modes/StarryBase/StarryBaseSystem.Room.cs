namespace Game.Modes.StarryBase;

/// <content>What can be asked about the room: its people, its stars, its name and its numbers.</content>
public sealed partial class StarryBaseSystem
{
    public const int AttackingRoleQuantity = 4;
    public const int DefensiveRoleQuantity = 9;

    private const int MaxStealTimesConfig = 372;
    private const int ShieldEffectiveTimeConfig = 373;
    private const int ObtainProfitMinTimeConfig = 374;
    private const int RoomPlayerCountConfig = 379;
    private const int RoomNameTotalCount = 30;

    public static int MaxStealTimes => BaseConfig.Int(MaxStealTimesConfig);

    public static int ShieldEffectiveTime => BaseConfig.Int(ShieldEffectiveTimeConfig);

    public static int ObtainProfitMinTime => BaseConfig.Int(ObtainProfitMinTimeConfig);

    public static int RoomPlayerCount_Max => BaseConfig.Int(RoomPlayerCountConfig);

    public static string GetRoomNameKey(int roomNumber) => $"星战服务器名字_{((roomNumber + RoomNameTotalCount - 1) % RoomNameTotalCount) + 1}";

    /// <summary>Names of other rooms; the same may come twice.</summary>
    public static List<string> GetRandomRoomNameKey(int count, int exceptRoomNumber)
    {
        var others = Enumerable.Range(1, RoomNameTotalCount - 1).Where(number => number != exceptRoomNumber % RoomNameTotalCount).ToList();
        return [.. Enumerable.Range(0, count).Select(_ => GetRoomNameKey(others[Rng.Cosmetic.Next(others.Count)]))];
    }

    public string GetRoomMsgString() => roomData.RoomNum <= 0 ? "" : string.Format(
        "{0}-{1} ({2}/{3})",
        Localization.Format(GetRoomNameKey(roomData.RoomNum)),
        RomanNumeralsConverter.ArabicToRoman((roomData.RoomNum / RoomNameTotalCount) + 1),
        Math.Clamp(roomData.PlayerList.Count, 1, RoomPlayerCount_Max),
        RoomPlayerCount_Max);

    /// <summary>The player's entry; a blank one before the first room.</summary>
    public StarryBasePlayerInfoModel GetPlayerInfoModel() => GetOtherPlayerInfo_UID(User.UserID) ?? new StarryBasePlayerInfoModel();

    public StarryBasePlayerInfoModel? GetOtherPlayerInfo_UID(string uid) => roomData.Find(uid);

    public StarryBasePlayerInfoModel? GetPlayerInfo_StarID(int starID) => roomData.HolderOf(starID);

    /// <summary>By the sky, or for a star that is not in it any more by the last sky visited.</summary>
    public StarryBaseTableData? GetStarTableData(int starID) => StarryBaseTableDatas.GetStarTableData(
        Rows<StarryStar>.Find(starID)?.Type ?? Store.Data.StarID2Type.GetValueOrDefault(starID));

    /// <summary>The stars to steal from, to seize and to occupy, each as a list of the common ones and one of the special.</summary>
    public List<int> SearchResult(int list)
    {
        var wantsCommon = list % 2 == 0;
        var rivals = roomData.PlayerList.Values.Where(holder => holder.UserId != User.UserID);
        var stars = (list / 2) switch
        {
            0 => rivals.Where(holder => holder.GetStolenTimes() < MaxStealTimes).Select(holder => holder.StarID),
            1 => rivals.Where(holder => !holder.IsProtect).Select(holder => holder.StarID),
            _ => StarryStar.Sky.Select(star => star.ID).Where(starID => GetPlayerInfo_StarID(starID) == null),
        };
        return [.. stars.Where(starID => GetStarTableData(starID)?.IsCommon == wantsCommon)];
    }

    public void LookAtMyStar() => LookAtStar(GetPlayerInfoModel().StarID);

    public void LookAtStar(int starID) => starryBaseMap?.LookAtMyStar(starID);

    /// <summary>Remembers the sky.</summary>
    public void StorageStarID2Type()
    {
        var types = Store.Data.StarID2Type;
        if (types.Count() == StarryStar.Sky.Count && StarryStar.Sky.All(star => types.GetValueOrDefault(star.ID) == star.Type))
        {
            return;
        }

        types.Clear();
        foreach (var star in StarryStar.Sky)
        {
            types.Add(star.ID, star.Type);
        }
    }
}
