using VURUD.Util;
using OnRemoteArchiveFail = Game.Save.KWDHttpManager.OnRemoteArchiveFail;
using OnRemoteArchiveSuccess = Game.Save.KWDHttpManager.OnRemoteArchiveSuccess;

namespace Game.Save;

/// <summary>
/// The cloud save of single values, by model path: <see cref="Init"/> it once the user is known, use it, and <see cref="ExitArchive"/> at
/// logout. The game saves through <see cref="RTSManager"/> and does not start it. For the main thread.
/// </summary>
public static class KWDArchiveSDK
{
    public const string Version = "1.0.7";

    private static bool _init;
    private static bool _exited;

    static KWDArchiveSDK() => Stage.Resetting += static () => _init = _exited = false;

    private static KWDArchiveManager Manager => KWDArchiveManager.Instance;

    /// <summary>Connects for a user; again, it does so in place of the earlier one.</summary>
    public static void Init(string userId, string deviceId, string url, bool isDebug)
    {
        Log.Info("version：" + Version);
        (AppConfig.UserId, AppConfig.DeviceId, AppConfig.IsDebug, AppConfig.Url) = (userId, deviceId, isDebug, url);
        KwdArchiveLogger.Log($"<init> userId：{userId} ｜ isDebug：{isDebug}");

        // The SDK's workers report to the main thread, so it must be known before they do.
        LoomUtil.Initialize();
        Manager.Init();
        (_init, _exited) = (true, false);
    }

    public static void SetKwdKickOffListener(IKWDKickOutListener? listener) => Manager.SetIKwdKickOffListener(listener);

    /// <summary>Call it after <see cref="Init"/>: before, there is nothing to listen to.</summary>
    public static void AddWebSocketListener(IWebSocketActionListener listener) => Manager.AddWebSocketListener(listener);

    public static void RemoveWebSocketListener(IWebSocketActionListener listener) => Manager.RemoveWebSocketListener(listener);

    /// <summary>Has the changes that saved models report archived too.</summary>
    public static void StartListenModelValueChange()
    {
        KwdArchiveLogger.Log("<StartListenModelValueChange>");
        Manager.SetIsListenModelValueChange(true);
    }

    public static void StopListenModelValueChange()
    {
        KwdArchiveLogger.Log("<StopListenModelValueChange>");
        Manager.SetIsListenModelValueChange(false);
    }

    /// <summary>Reads the service's values of root paths, which have no dot.</summary>
    public static void GetArchive(List<string>? rootPaths, IKWDGetArchiveListener? callback)
    {
        KwdArchiveLogger.Log("<GetArchive> start");
        if (_exited)
        {
            callback?.OnGetArchiveFail(ArchiveFail.WebSocketClose, "The archive has been closed.");
            return;
        }

        if (!CheckSdkAvailable())
        {
            return;
        }

        if (rootPaths is not { Count: > 0 })
        {
            callback?.OnGetArchiveFail(ArchiveFail.ParameterError, "根路径为空,请传入正确的查询路径");
            return;
        }

        var roots = rootPaths.FindAll(path => !string.IsNullOrEmpty(path) && !path.Contains('.'));
        if (roots.Count == 0)
        {
            callback?.OnGetArchiveFail(ArchiveFail.ParameterError, "根路径包含点或者为空,请传入正确的根路径");
            return;
        }

        KwdArchiveLogger.Log("<GetArchive> path:" + ValueTypeUtil.ListToString(roots));
        Manager.GetArchive(roots, callback);
    }

    public static void AddOrUpdateArchive(KWDArchiveItem? item)
    {
        KwdArchiveLogger.Log("<AddOrUpdateArchive> start");
        if (!CheckSdkAvailable())
        {
            return;
        }

        if (item == null)
        {
            KwdArchiveLogger.LogError("<AddOrUpdateArchive> item为空");
            return;
        }

        KwdArchiveLogger.Log(() => $"<AddOrUpdateArchive> {item}");
        Manager.AddOrUpdateArchive([item]);
    }

    public static void AddOrUpdateArchive(List<KWDArchiveItem>? items)
    {
        KwdArchiveLogger.Log("<AddOrUpdateArchive> start");
        if (!CheckSdkAvailable())
        {
            return;
        }

        if (items is not { Count: > 0 })
        {
            KwdArchiveLogger.LogError("<AddOrUpdateArchive> 路径为空");
            return;
        }

        KwdArchiveLogger.Log(() => "<AddOrUpdateArchive> items：" + ValueTypeUtil.ListToString(items));
        Manager.AddOrUpdateArchive(items);
    }

    public static void DeleteArchive(string? path)
    {
        KwdArchiveLogger.Log("<DeleteArchive> path:" + path);
        if (!CheckSdkAvailable())
        {
            return;
        }

        if (string.IsNullOrEmpty(path))
        {
            KwdArchiveLogger.LogError("<DeleteArchive> 删除路径为空");
            return;
        }

        Manager.DeleteArchive([path]);
    }

    public static void DeleteArchive(List<string>? paths)
    {
        KwdArchiveLogger.Log("<DeleteArchive> start");
        if (!CheckSdkAvailable())
        {
            return;
        }

        if (paths is not { Count: > 0 })
        {
            KwdArchiveLogger.LogError("<DeleteArchive> 删除路径为空");
            return;
        }

        var usable = paths.FindAll(path => !string.IsNullOrEmpty(path));
        if (usable.Count == 0)
        {
            KwdArchiveLogger.LogError("<DeleteArchive> 删除路径不符合规范");
            return;
        }

        KwdArchiveLogger.Log("<DeleteArchive> " + ValueTypeUtil.ListToString(usable));
        Manager.DeleteArchive(usable);
    }

    /// <summary>Forgets the user's changes that have not been sent.</summary>
    public static void DeleteCurrentUserLocalDbData()
    {
        KwdArchiveLogger.Log("<DeleteLocalDbData>");
        if (CheckSdkAvailable())
        {
            Manager.DeleteCurrentUserLocalDbData();
        }
    }

    /// <summary>Takes over from the user's other device.</summary>
    public static void TickOutOtherDevicesUser()
    {
        KwdArchiveLogger.Log("<TickOutOtherDevicesUser>");
        if (CheckSdkAvailable())
        {
            Manager.TickOutOtherDevicesUser();
        }
    }

    /// <summary>Closes the connection and then calls back; changes are refused until the next <see cref="Init"/>.</summary>
    public static void ExitArchive(Action exitAction)
    {
        KwdArchiveLogger.Log("<ExitArchive>");
        if (_exited)
        {
            exitAction();
        }
        else if (CheckSdkAvailable())
        {
            (_init, _exited) = (false, true);
            Manager.ExitArchive(exitAction);
        }
    }

    /// <summary>Reads one value, at any path, without a connection.</summary>
    public static void GetRemoteArchive(
        string url, string? userId, string? modelPath, OnRemoteArchiveSuccess? success, OnRemoteArchiveFail fail)
    {
        KwdArchiveLogger.Log($"<GetRemoteArchive> userId:{userId} modelPath:{modelPath}");
        if (string.IsNullOrEmpty(userId))
        {
            KwdArchiveLogger.LogError("<GetRemoteArchive> 用户Id参数为空");
            fail((int)ArchiveFail.ParameterError, "用户Id参数为空");
        }
        else if (string.IsNullOrEmpty(modelPath))
        {
            KwdArchiveLogger.LogError("<GetRemoteArchive> modelPath参数为空");
            fail((int)ArchiveFail.ParameterError, "modelPath参数为空");
        }
        else
        {
            KWDHttpManager.Instance.GetRemoteArchive(url, userId, modelPath, success, fail);
        }
    }

    // Says so whatever the debug switch is, for the developer who forgot.
    private static bool CheckSdkAvailable()
    {
        if (_init)
        {
            return true;
        }

        KwdArchiveLogger.Logger.SetLogEnable(true);
        KwdArchiveLogger.LogError("Please call KwdArchiveSDK Init method at first and wait it completed.");
        KwdArchiveLogger.Logger.SetLogEnable(AppConfig.IsDebug);
        return false;
    }
}
