namespace Server.StarryBase;

/// <summary>The stored document of a room.</summary>
public sealed class StarRoom
{
    public int Season { get; set; }

    public RoomData Data { get; set; } = new() { Result = eStarryBaseResultType.Success };

    /// <summary>The stars that people have given up and not settled yet, by user id.</summary>
    public Dictionary<string, int> LeftStars { get; set; } = [];

    /// <summary>The time up to which the robots have played.</summary>
    public long PlayedUntil { get; set; }

    /// <summary>Frees the person's star. What they took from others stays on record, but not the fights that show them.</summary>
    public void Remove(string userId)
    {
        Data.PlayerList.Remove(userId);
        LeftStars.Remove(userId);
        foreach (var other in Data.PlayerList.Values)
        {
            other.StolenDatas = other.StolenDatas.ConvertAll(WithoutThem);
            other.SeizeDatas = other.SeizeDatas.ConvertAll(WithoutThem);
        }

        BehavioralData WithoutThem(BehavioralData attack) => attack.UserID == userId ? attack with { Story = null } : attack;
    }
}
