namespace Game.Players;

/// <summary>The profile: nickname, avatars in use, VIP level, and a few values that other features keep here.</summary>
public sealed partial class PlayerInfoProxy : ArchiveStore<PlayerInfoProxy, RTSPlayerInfoData>
{
    private const int NewVersion = 1;
    private const int LoadedVersion = 2;
    private const int NickNameDigits = 6;

    public string NickName
    {
        get => IsLoaded ? Data.NickName : "Player_Unknow";
        set => Loaded?.NickName = value;
    }

    public string HeadIconUrl
    {
        get => Data.HeadIconUrl;
        set => Loaded?.HeadIconUrl = value;
    }

    public int Vip
    {
        get => Data.Vip;
        set => Loaded?.Vip = value;
    }

    public int ServerId
    {
        get => Data.ServerId;
        set => Loaded?.ServerId = value;
    }

    /// <summary>When the leaderboards are next refreshed.</summary>
    public long RefreshTimestamp
    {
        get => Data.RefreshTimestamp;
        set => Loaded?.RefreshTimestamp = value;
    }

    /// <summary>Like the six flags after it: the leaderboard's one-time reward can still be claimed.</summary>
    public bool StageRankReward
    {
        get => Data.StageRankReward;
        set => Loaded?.StageRankReward = value;
    }

    public bool TowerRankReward
    {
        get => Data.TowerRankReward;
        set => Loaded?.TowerRankReward = value;
    }

    public bool DungeonRankReward
    {
        get => Data.DungeonRankReward;
        set => Loaded?.DungeonRankReward = value;
    }

    public bool FishRankReward
    {
        get => Data.FishRankReward;
        set => Loaded?.FishRankReward = value;
    }

    public bool StarryBaseReward
    {
        get => Data.StarryBaseReward;
        set => Loaded?.StarryBaseReward = value;
    }

    public bool LordRankReward
    {
        get => Data.LordRankReward;
        set => Loaded?.LordRankReward = value;
    }

    public bool SlaveRankReward
    {
        get => Data.SlaveRankReward;
        set => Loaded?.SlaveRankReward = value;
    }

    /// <summary>The manor's scripted first dice rolls are used up.</summary>
    public bool ManorNewbieFlag
    {
        get => Data.ManorNewbieFlag;
        set => Loaded?.ManorNewbieFlag = value;
    }

    public int StarryBaseTopTier
    {
        get => Data.StarrybaseTopTier == 0 ? Data.StarrybaseTopTier = 1 : Data.StarrybaseTopTier;
        set => Loaded?.StarrybaseTopTier = value;
    }

    /// <summary>The names of the send-once analytics events that have been sent.</summary>
    public KwdList<string> AFLevelEventList => Data.AfLevelEventList;

    // Before the first load there is no profile, and writes do nothing.
    private RTSPlayerInfoData? Loaded => IsLoaded ? Data : null;

    private static string? PlatformPicture => AccountSDKProxy.GetInstance() is var account && account.IsLogin()
        && account.GetGameUserInfo()?.sdkUserInfo.headUrl is { Length: > 0 } address ? address : null;

    public override void Initialized()
    {
        base.Initialized();
        TakeAccountData();
        BIEventHelper.SendEvent("Registration");
    }

    public override void OnDeserialization(string data)
    {
        base.OnDeserialization(data);
        if (Data.Version == 0)
        {
            Data.StarryBaseReward = true;
        }

        TakeAccountData();
        Data.Version = LoadedVersion;
    }

    public override void OnFinished()
    {
        if (RTSManager.GetInstance().ServerId is not -1 and var serverId)
        {
            ServerId = serverId;
        }

        if (!string.IsNullOrEmpty(HeadIconUrl))
        {
            AvatarPictures.GetInstance().RequestImage(User.UserID, HeadIconUrl);
        }
    }

    protected override RTSPlayerInfoData CreateData() => new(true)
    {
        NickName = "Player_" + Rng.Cosmetic.GetString("0123456789", NickNameDigits),
        HeadIconId = HeadProxy.TextOf(Avatars.GetUserRandomHeadIcon()),
        Version = NewVersion,
        StageRankReward = true,
        TowerRankReward = true,
        DungeonRankReward = true,
        FishRankReward = true,
        StarryBaseReward = true,
        LordRankReward = true,
        SlaveRankReward = true,
    };

    private void TakeAccountData()
    {
        Data.Config = AccountSDKProxy.GetInstance().Config;
        if (PlatformPicture is not { } picture)
        {
            return;
        }

        // The picture becomes the head icon when it first appears; an icon chosen after that stays.
        if (Data.Version <= NewVersion && Data.HeadIconUrl == "")
        {
            Data.HeadIconId = PlatformHeadIcon;
        }

        Data.HeadIconUrl = picture;
    }
}
