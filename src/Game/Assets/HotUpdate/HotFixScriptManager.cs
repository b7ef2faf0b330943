using System.Diagnostics;
using Newtonsoft.Json;

namespace GameUtil.Script;

/// <summary>Hands the code patch of the running client to the patch runtime and removes those of earlier clients.</summary>
public sealed class HotFixScriptManager : CSingleton<HotFixScriptManager>
{
    public const string ModuleName = "Game";
    public const string TestPatchName = ModuleName + ".patch.bytes";

    /// <summary>Set by the configuration loader when the file summary lists this client's patch.</summary>
    public bool NeedLoadHotFix { get; set; }

    public IPatchRuntime? Runtime { get; set; }

    /// <summary>Removes what trying out a patch leaves in a developer's working folder.</summary>
    [Conditional("DEBUG")]
    public static void RemoveOldFixFile()
    {
        ReadFileTask.DeleteFile(TestPatchName);
        PatchesIn(Settings.PATH_STREAMING).ForEach(File.Delete);
    }

    public string GetHotFixFileName() => $"{ModuleName}.{GameVersion.GetInstance().ClientVersion}.android.ab";

    public void LoadHotFixData()
    {
        var test = Settings.GetPersistentAssetPath(TestPatchName);
        if (GameConstants.DEBUG_MODEL && File.Exists(test))
        {
            Log.Info("加载测试热更脚本" + test);
            Apply(File.ReadAllBytes(test));
            return;
        }

        var formal = Settings.GetPersistentAssetPath(GetHotFixFileName());
        if (NeedLoadHotFix && File.Exists(formal))
        {
            LoadVerified(formal);
        }

        RemoveOldHotFixData();
    }

    public void RemoveOldHotFixData()
    {
        string[] current = [GetHotFixFileName(), TestPatchName];
        PatchesIn(Path.Combine(Settings.PATH_PERSISTENT, Settings.DATA_CACHE))
            .FindAll(path => !current.Contains(Path.GetFileName(path)))
            .ForEach(File.Delete);
    }

    private static List<string> PatchesIn(string folder) =>
        Directory.Exists(folder) ? [.. Directory.GetFiles(folder, ModuleName + "*")] : [];

    private void LoadVerified(string path)
    {
        var summary = Settings.GetPersistentAssetPath(Settings.SummaryFile);
        var entries = File.Exists(summary) ? JsonConvert.DeserializeObject<RawAsset[]>(File.ReadAllText(summary)) : null;
        var patch = File.ReadAllBytes(path);
        if (entries?.FirstOrDefault(raw => raw.name == GetHotFixFileName())?.hash != AssetUtils.GetMD5(patch))
        {
            Log.Error($"The code patch {path} is not the one the file summary lists and was not loaded.");
        }
        else if (Apply(patch))
        {
            Log.Info("加载到正式热更脚本" + path);
        }
    }

    private bool Apply(byte[] patch)
    {
        if (Runtime == null)
        {
            Log.Warning("A code patch was found, but this build has no patch runtime and ignores it.");
            return false;
        }

        using var stream = new MemoryStream(patch, writable: false);
        Runtime.Load(stream);
        return true;
    }
}
