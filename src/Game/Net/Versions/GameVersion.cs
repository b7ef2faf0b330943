using static Game.Net.VersionUtility;

namespace Game.Net;

/// <summary>The version of the running client and of its asset files, and how other versions relate to it.</summary>
public sealed class GameVersion : SingletonObject<GameVersion>
{
    private readonly VersionInfo _client;

    public GameVersion()
    {
        var define = ResourceManager.GetInstance().GameDefine;
        _client = new VersionInfo(define.version1, define.version2, define.version3);
        ClientVersion = ConvertReaddableVersion(_client);
        TryLoadResourcesVersion();
    }

    public Upgrade VersionUpgrade { get; } = new();

    public ResourcesVersionController ResourcesVersionController { get; } = new();

    /// <summary>Three numbers joined by dots.</summary>
    public string ClientVersion { get; }

    public string TargetVersion => ClientVersion;

    public string ClientFullVersion => GenerateFullVersion(_client, GameConstants.DEBUG_MODEL);

    /// <summary>The version as players see it, with the number of the asset files once that is known.</summary>
    public string CompleteFullVersion => ResourcesVersionController.ResourceVersionInfo is { } resources
        ? GenerateFullVersion(_client, resources, GameConstants.DEBUG_MODEL)
        : ClientFullVersion;

    public void CheckUpgrade() => VersionUpgrade.CheckUpgradeInfoNew();

    /// <summary>Whether <paramref name="version"/> is newer than this client.</summary>
    public bool IsNeedUpdate(string? version) => Weigh(version) > Weigh(ClientVersion);

    public bool LessThenCurrentVersion(string? version) => Weigh(version) < Weigh(ClientVersion);

    /// <summary>Whether a player who last played <paramref name="compareVersion"/> has upgraded since.</summary>
    public bool IsNeedSendReward(string? compareVersion) =>
        !string.IsNullOrEmpty(compareVersion) && (Weigh(compareVersion) is null || LessThenCurrentVersion(compareVersion));

    /// <summary>Whether a save with this stamp may be loaded: it must not come from a newer client.</summary>
    public bool CheckRTSVersion(RTSVersion? rtsVersion) => rtsVersion?.Version switch
    {
        null => false,
        "" => true,
        var saved => IsLegitimateClientVersion(saved)
            && CompareVersionInfo(ConvertVersionInfo(saved), _client).CompareResult != VersionCompareInfo.BaseCompareType.Less,
    };

    public bool TryLoadResourcesVersion() => ResourcesVersionController.TryLoadResourcesVersion(_client);

    public bool AssertVersion() => ResourcesVersionController.AssertVersion(_client);

    // Parts of 100 and more overlap with the next part; stored saves rely on this weighting.
    private static long? Weigh(string? version)
    {
        if (!IsLegitimateClientVersion(version))
        {
            return null;
        }

        var info = ConvertVersionInfo(version!);
        return (info.Major.Value * 10000L) + (info.Minor.Value * 100L) + info.Phase.Value;
    }
}
