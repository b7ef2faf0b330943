/*
 * Writes bundles as zip files into two folders, one for the content server and one for the
 * built-in files, and keeps the lists that describe them. The constructor points the static
 * settings at both folders, so create it before the code under test reads them. Then call Publish
 * for each bundle, and either WriteSummaries for code that reads the lists from disk or hand
 * Assets, BuiltIn and InUse to the asset manager.
 */
using System.IO.Compression;
using Newtonsoft.Json;

namespace Game.Tests;

/// <summary>Publishes asset bundles in folders that stand for the content server and for the built-in files.</summary>
public sealed class BundleServer
{
    private readonly List<Asset> _assets = [];
    private readonly List<Bundle> _builtIn = [];
    /// <summary>
    /// Describes the server's copies, so it has an entry for each published bundle, while _builtIn
    /// has one only where a built-in text was given.
    /// </summary>
    private readonly List<Bundle> _inUse = [];

    public BundleServer(string folder)
    {
        Address = Settings.cdn_bundle_url = Path.Combine(folder, "cdn");
        Settings.PATH_STREAMING = Path.Combine(folder, "built-in");
    }

    public string Address { get; }

    /// <summary>
    /// The lists are copied, so an array taken earlier does not grow with later calls of Publish.
    /// </summary>
    public Asset[] Assets => [.. _assets];

    public Bundle[] BuiltIn => [.. _builtIn];

    public Bundle[] InUse => [.. _inUse];

    private static string BuiltInBundles => Path.Combine(Settings.PATH_STREAMING, BundleOperation.Folder);

    /// <summary>Publishes a bundle of one file; the built-in copy may differ or be missing.</summary>
    public void Publish(string bundle, string file, string text, string? builtInText = null, params string[] dependences)
    {
        Publish(bundle, file, AssetUtils.utf8.GetBytes(text), dependences);
        if (builtInText != null)
        {
            _builtIn.Add(Write(BuiltInBundles, bundle, file, AssetUtils.utf8.GetBytes(builtInText)));
        }
    }

    public void Publish(string bundle, string file, byte[] content, params string[] dependences)
    {
        // Dependences name other assets, without folder and extension, and not the bundles they
        // lie in.
        _assets.Add(new Asset(file, bundle, dependences, null));
        _inUse.Add(Write(Address, bundle, file, content));
    }

    public void WriteSummaries()
    {
        WriteJson(BuiltInBundles, "asset_summary.json", _assets);
        WriteJson(BuiltInBundles, "bundle_summary.json", _builtIn);
        // The built-in list is written a second time, one folder up and under another name, for
        // readers that look there.
        WriteJson(Settings.PATH_STREAMING, "base_bundle_summary.json", _builtIn);
        WriteJson(Address, "asset_summary.json", _assets);
        WriteJson(Address, "bundle_summary.json", _inUse);
    }

    private static void WriteJson(string folder, string file, object content)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, file), JsonConvert.SerializeObject(content));
    }

    private static Bundle Write(string folder, string bundle, string file, byte[] content)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, bundle);
        // The archive has to be closed before the file is read below, since a zip's directory is
        // written at the end.
        using (var zip = new ZipArchive(File.Create(path), ZipArchiveMode.Create))
        {
            using var entry = zip.CreateEntry(file).Open();
            entry.Write(content);
        }

        // The checksum covers the whole zip file, but the hash covers the content before packing.
        return new Bundle(bundle, Crc32.Of(File.ReadAllBytes(path)), AssetUtils.GetMD5(content), "");
    }
}
