using Newtonsoft.Json;

namespace Packer;

/// <summary>Writes the build definition. Its hash follows the built-in files, so that a device's cache of older ones is renewed.</summary>
public sealed class VersionStampStep : PackStep
{
    public override PackPhase Phase => PackPhase.Stamp;

    public override void Run(PackContext context)
    {
        var define = JsonConvert.DeserializeObject<GameDefineJson>(File.ReadAllText(Path.Combine(context.Source, "define.json")))!;
        var summary = AssetUtils.GetLargeFileMD5(Path.Combine(context.Output, Settings.BuiltInFolder, Settings.SummaryFile));
        define.bundleHash = AssetUtils.GetMD5(AssetUtils.utf8.GetBytes($"{define.version1}.{define.version2}.{define.version3} {summary}"));
        context.Write(ResourceManager.DefineFile, AssetUtils.utf8.GetBytes(JsonConvert.SerializeObject(define)));
    }
}
