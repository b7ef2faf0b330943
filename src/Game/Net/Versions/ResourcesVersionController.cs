/*
 * Holds one record in memory that pairs a client version with the number of its asset files. Its
 * JSON text is read from the local version file or passed in, and the parsed record replaces the
 * held one only if its client version equals the given client's. After a misfit or broken text the
 * earlier record stays, so the returned bool, not the presence of a record, tells how the last
 * attempt went.
 */
using Newtonsoft.Json;

namespace Game.Net;

/// <summary>Knows which set of downloaded asset files this installation holds.</summary>
public sealed class ResourcesVersionController
{
    private ResourcesVersion? _resVersion;

    public VersionItemInfo? ResourceVersionInfo =>
        _resVersion is null ? null : new VersionItemInfo(VersionInfo.VersionField.Resources, _resVersion.resourcesVersion);

    public bool CanAcquireResourcesVersionData() => _resVersion is not null;

    public bool AssertVersion(VersionInfo clientVersionInfo) => IsFor(_resVersion, clientVersionInfo);

    /// <summary>Reads the record in the data cache. Without a file, or with one that is no use, what was known stays.</summary>
    public bool TryLoadResourcesVersion(VersionInfo clientVersionInfo)
    {
        var path = ReadFileTask.GetLocalPath(Settings.VersionFile);
        try
        {
            // A missing file counts as success, so true does not prove that a record is held.
            return !File.Exists(path) || ParseResourcesVersion(File.ReadAllText(path), clientVersionInfo);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"TryLoadResourcesVersion ReadAllText [{path}]");
            return false;
        }
    }

    public bool ParseResourcesVersion(string content, VersionInfo clientVersionInfo)
    {
        try
        {
            var record = JsonConvert.DeserializeObject<ResourcesVersion>(content);
            var fits = IsFor(record, clientVersionInfo);
            SetResourcesVersion(fits ? record : null);
            return fits;
        }
        catch (JsonException)
        {
            DebugLog.Error($"ResourcesVersion file error! [{content}]");
            return false;
        }
    }

    /// <summary>
    /// Null is ignored: a held record can be replaced but not cleared.
    /// </summary>
    public void SetResourcesVersion(ResourcesVersion? resData) => _resVersion = resData ?? _resVersion;

    /// <summary>
    /// The format check has to come before the conversion, which throws on too few parts or on a
    /// part that is no number.
    /// </summary>
    private static bool IsFor(ResourcesVersion? record, VersionInfo client) =>
        record?.clientVersion is { } text
        && VersionUtility.IsLegitimateClientVersion(text)
        && VersionUtility.ConvertVersionInfo(text).Compare(client).CompareResult == VersionCompareInfo.BaseCompareType.Equal;
}
