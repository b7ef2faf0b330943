using System.Globalization;

namespace Game.Save;

/// <summary>What the archive SDK says of itself in its requests, signed. The signature proves only that a client made it.</summary>
public static class SignHelper
{
    /// <summary>The one member of <see cref="GetHeader"/> that is signed but must not be sent.</summary>
    public const string TokenName = "sdkToken";

    private const string SdkId = "archive";

    /// <summary>The names play no part in the signature.</summary>
    public static string GetSign(Dictionary<string, string?> pairs) => ArchiveService.Sign(pairs.Values);

    /// <summary>For the websocket's address.</summary>
    public static Dictionary<string, string?> GetHeader()
    {
        var header = new Dictionary<string, string?>
        {
            ["app_id"] = AppConfig.AppId,
            ["id"] = AppConfig.UserId,
            ["device_id"] = AppConfig.DeviceId,
            [TokenName] = AppConfig.UniSdkToken,
        };
        header["sign"] = GetSign(header);
        return header;
    }

    public static Dictionary<string, string> GetHttpHeader()
    {
        var timestamp = ServerTimeManager.Instance.GetCurrentServerTime_MS(gmOffset: false).ToString(CultureInfo.InvariantCulture);
        var random = Guid.NewGuid().ToString();
        return new()
        {
            [ArchiveService.AppIdHeader] = AppConfig.AppId,
            [ArchiveService.AppVersionHeader] = GameVersion.GetInstance().ClientVersion,
            [ArchiveService.SdkIdHeader] = SdkId,
            [ArchiveService.SdkVersionHeader] = KWDArchiveSDK.Version,
            [ArchiveService.TimestampHeader] = timestamp,
            [ArchiveService.RandomHeader] = random,
            [ArchiveService.SignHeader] = GetSign(new()
            {
                [ArchiveService.AppIdHeader] = AppConfig.AppId,
                [ArchiveService.SdkIdHeader] = SdkId,
                [ArchiveService.TimestampHeader] = timestamp,
                [ArchiveService.RandomHeader] = random,
                ["token"] = AppConfig.UniSdkToken,
            }),
        };
    }
}
