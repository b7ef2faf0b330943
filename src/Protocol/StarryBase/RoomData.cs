namespace Protocol;

/// <summary>Those who share one sky for a season, by user id.</summary>
public sealed class RoomData
{
    public required eStarryBaseResultType Result { get; set; }
    public string Id { get; set; } = "";
    public int RoomNum { get; set; }
    public long StartTime { get; set; }
    public Dictionary<string, StarryBasePlayerInfoModel> PlayerList { get; set; } = [];
    public Dictionary<string, StarryBasePlayerInfoModel> RobotList { get; set; } = [];

    /// <summary>Each once, also when the robots have been put among the players.</summary>
    public IEnumerable<StarryBasePlayerInfoModel> Everybody() => PlayerList.Values.Union(RobotList.Values);

    public StarryBasePlayerInfoModel? Find(string userId) => PlayerList.GetValueOrDefault(userId) ?? RobotList.GetValueOrDefault(userId);

    public StarryBasePlayerInfoModel? HolderOf(int starID) => starID > 0 ? Everybody().FirstOrDefault(one => one.StarID == starID) : null;
}
