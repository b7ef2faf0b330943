using Newtonsoft.Json;

namespace Game.Assets;

/// <summary>Reads a file as JSON; a source whose text is no such JSON counts as failed.</summary>
public sealed class ReadJsonFileTask<T>(ReadFileTask.CacheStrategy strategy, string url, string fileName, string streamingFolder = "")
    : ReadFileTask(strategy, url, fileName, streamingFolder)
{
    public T? asset { get; private set; }

    protected override bool Parse()
    {
        try
        {
            asset = JsonConvert.DeserializeObject<T>(text ?? "");
            return asset != null;
        }
        catch (JsonException e)
        {
            Log.Exception(e, $"Reading {Path.GetFileName(local)}");
            return false;
        }
    }
}
