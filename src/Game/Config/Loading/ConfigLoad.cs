using System.Collections;
using System.Text.Json;
using GameUtil.Script;

namespace Game.Config;

/// <summary>
/// Brings the tables into memory: the common ones before login, those of the player's tag after it. Progress is reported as
/// (0 to 99, 100) and the end as (1, 1); whoever waits must also watch <see cref="Failure"/>.
/// </summary>
public sealed partial class ConfigLoad : SingletonObject<ConfigLoad>
{
    public const string CommonTag = "common";

    private const int Whole = 100;

    private static readonly JsonSerializerOptions JsonOptions = new() { IncludeFields = true, PropertyNameCaseInsensitive = true };

    private List<TableDatas.Table> _commonTables = [];
    private Routine? _running;
    private Task _reading = Task.CompletedTask;
    private IReadOnlyList<string>? _tagsAhead;
    private Action<int, int>? _onPlayerProgress;

    /// <summary>The name of the first file that the latest load could not read, or null.</summary>
    public string? Failure { get; private set; }

    /// <summary>
    /// Reads a JSON file on a worker thread; the result is null, and the reason logged, when it is missing or unreadable.
    /// </summary>
    public static Task<T?> LoadSingleJson<T>(string path) where T : class => Background.Run(() => ReadJson<T>("LoadJson", path));

    /// <summary>Reads the file summary and the common tables. It does not report its end when one of them is unreadable.</summary>
    public void LoadCommonConfig(Action<int, int>? onProgress = null)
    {
        var analytics = BISystem.GetInstance();
        analytics.ClientInfo = "";
        BIEventHelper.SendEvent("LoadCommonConfig");
        Routine.Start(analytics.RequestClientInfo());
        DataCenter.Init();
        Restart(LoadCommon(onProgress));
    }

    /// <summary>Reads the tables of each tag over those of the tags before it. It always reports its end.</summary>
    public void Load(IReadOnlyList<string> tags, Action<int, int>? onProgress = null)
    {
        _onPlayerProgress = onProgress;
        var isAhead = _tagsAhead?.SequenceEqual(tags) == true;
        _tagsAhead = null;
        if (!isAhead)
        {
            Restart(LoadPlayer(tags));
        }
        else if (_running!.IsDone)
        {
            onProgress?.Invoke(1, 1);
        }
    }

    /// <summary>Begins with what <see cref="Load"/> is about to be asked for.</summary>
    public void LoadAhead(IReadOnlyList<string> tags)
    {
        Load(tags);
        _tagsAhead = tags;
    }

    private static T? ReadJson<T>(string what, string path) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(path), JsonOptions);
        }
        catch (Exception error) when (error is IOException or JsonException or UnauthorizedAccessException)
        {
            Log.Error(File.Exists(path) ? $" >>>> {what} [{path}] Load Error: {error.Message}" : $" >>>> {what} [{path}] Not Exists");
            return null;
        }
    }

    private void Restart(IEnumerator steps)
    {
        (Failure, _tagsAhead) = (null, null);
        _running?.Stop();
        _running = Routine.Start(steps);
    }

    private IEnumerator LoadCommon(Action<int, int>? onProgress)
    {
        var path = Settings.GetPersistentAssetPath(Settings.SummaryFile);
        var reading = Background.Run(() => ReadJson<List<RawAsset>>("LoadSummary", path));
        onProgress?.Invoke(0, Whole);
        yield return reading;

        if (!TrySetSummary(reading.Result, path))
        {
            Failure = Settings.SummaryFile;
            yield break;
        }

        Guard.Run(HotFixScriptManager.Instance.LoadHotFixData);

        var batch = TableBatch.LoadCsv(GetRawAssets(CommonTag));
        yield return Await(batch, CommonTag, from: 10, to: 99, percent => onProgress?.Invoke(percent, Whole));
        if (Failure == null)
        {
            _commonTables = [.. TableDatas.All];
            onProgress?.Invoke(1, 1);
        }
    }

    private IEnumerator LoadPlayer(IReadOnlyList<string> tags)
    {
        // The files of a load that was broken off still arrive, and must not replace those of this one.
        while (!_reading.IsCompleted)
        {
            yield return null;
        }

        // What the tag of an earlier account replaced must not reach this one.
        TableDatas.All.Except(_commonTables).ToList().ForEach(table => TableDatas.Remove(table.Name));
        _commonTables.ForEach(TableDatas.Put);

        foreach (var (index, tag) in tags.Index())
        {
            yield return LoadTag(tag, percent => _onPlayerProgress?.Invoke((index * Whole + percent) / tags.Count, Whole));
        }

        // What is derived from incomplete tables would stay when they have been repaired.
        _reading = Failure == null ? Background.Run(TablesAhead.Prepare) : Task.CompletedTask;
        yield return null;
        _onPlayerProgress?.Invoke(1, 1);
    }

    private IEnumerator LoadTag(string tag, Action<int> report)
    {
        var own = GetRawAssets(tag);
        var common = GetRawAssets(CommonTag).Where(entry => GetRawAsset(entry.name, tag) == null);
        (Func<TableBatch> Start, string Tag, int From, int To)[] stages =
        [
            (() => TableBatch.LoadCsv(own), tag, 0, 80),
            (() => TableBatch.LoadBina(common), CommonTag, 80, 90),
            (() => TableBatch.LoadBina(own), tag, 90, 99),
        ];
        foreach (var stage in stages)
        {
            var batch = stage.Start();
            yield return Await(batch, stage.Tag, stage.From, stage.To, report);
            if (batch.Failed.Count > 0)
            {
                yield break;
            }
        }
    }

    private IEnumerator Await(TableBatch batch, string tag, int from, int to, Action<int> report)
    {
        _reading = batch.Work;
        do
        {
            report(from + (int)((to - from) * batch.Progress));
            yield return null;
        }
        while (!batch.Work.IsCompleted);

        Failure ??= Path.GetFileName(batch.Failed.Concat(batch.Missing).FirstOrDefault());
        if (batch.Failed.Count > 0)
        {
            Log.Error($" >>>> LoadConfig [{tag}] Load Error\n >>>> {batch.Kind} Error\n{string.Join('\n', batch.Failed)}");
            yield break;
        }

        report(to);
    }
}
