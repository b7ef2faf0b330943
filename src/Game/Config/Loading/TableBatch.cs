using System.Collections.Concurrent;

namespace Game.Config;

/// <summary>Loads a set of table files side by side on worker threads, largest first so that the workers end together.</summary>
public sealed class TableBatch
{
    private readonly ConcurrentQueue<string> _missing = [];
    private readonly ConcurrentQueue<string> _failed = [];
    private int _done;
    private int _total;

    private TableBatch(string kind, IEnumerable<RawAsset> entries, string folder, Action<RawAsset, string> load)
    {
        Kind = kind;
        var files = entries.Where(entry => entry.directory.Contains(folder, StringComparison.Ordinal))
            .Select(entry => (Entry: entry, Path: Settings.GetPersistentAssetPath(entry.directory, entry.hash)))
            .ToList();
        Work = Background.Run(() => Run(files, load));
    }

    public string Kind { get; }
    public Task Work { get; }

    /// <summary>The share of the present files that is loaded, from 0 to 1.</summary>
    public float Progress => _total == 0 ? 0 : (float)_done / _total;

    /// <summary>Listed files that are not on disk; they are skipped.</summary>
    public IReadOnlyCollection<string> Missing => _missing;

    /// <summary>Files that could not be read; their earlier tables stay in place.</summary>
    public IReadOnlyCollection<string> Failed => _failed;

    public static TableBatch LoadCsv(IEnumerable<RawAsset> entries) => new(
        nameof(LoadCsv), entries, $"/{GameConstants.CSVAssets}/",
        (entry, path) => TableDatas.LoadCsvFormFile(Path.GetFileNameWithoutExtension(entry.name), path));

    public static TableBatch LoadBina(IEnumerable<RawAsset> entries)
    {
        var loaders = DataCenter.Loaders;
        return new TableBatch(nameof(LoadBina), entries, "/Bina/", (entry, path) => loaders[entry.name].LoadData(File.ReadAllBytes(path)));
    }

    private void Run(List<(RawAsset Entry, string Path)> files, Action<RawAsset, string> load)
    {
        foreach (var (_, path) in files.Where(file => !File.Exists(file.Path)))
        {
            Log.Error($" >>>> {(Kind == nameof(LoadBina) ? Kind : "LoadConfig")} [{path}] Not Exists");
            _missing.Enqueue(path);
        }

        var present = files.Where(file => !_missing.Contains(file.Path)).OrderByDescending(file => new FileInfo(file.Path).Length)
            .ToList();
        _total = present.Count;
        Parallel.ForEach(Partitioner.Create(present, EnumerablePartitionerOptions.NoBuffering), file =>
        {
            try
            {
                load(file.Entry, file.Path);
                Interlocked.Increment(ref _done);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"Reading {file.Path}");
                _failed.Enqueue(file.Path);
            }
        });
    }
}
