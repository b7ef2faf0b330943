namespace Game.Events.Sheep;

/// <summary>Reads the file of a level on a worker, and says when it is there or has failed.</summary>
public sealed class SheepResources
{
    private readonly Action _onLoadOver;
    private Task<DataAsset?>? _loadTask;

    public SheepResources(int levelId, Action onLoadOver)
    {
        (id, _onLoadOver) = (levelId, onLoadOver);
        var fileName = $"{TableDatas.GetData("sheep_level", levelId, "Res")}.json";
        if (ConfigLoad.GetInstance().SearchRawAsset(fileName, AccountSDKProxy.GetInstance().Config).Asset is { } file)
        {
            _loadTask = ConfigLoad.LoadSingleJson<DataAsset>(Settings.GetPersistentAssetPath(file.directory, file.hash));
            return;
        }

        Log.Error($" >>>> SheepResources [{fileName}] Not Exists");
        _loadTask = Task.FromResult<DataAsset?>(null);
    }

    public int id { get; }

    /// <summary>Null until the file has been read, and for good if it cannot be.</summary>
    public SheepLevelConfig? config { get; private set; }

    public void Update()
    {
        if (_loadTask is not { IsCompleted: true } done)
        {
            return;
        }

        _loadTask = null;
        config = done is { IsCompletedSuccessfully: true, Result: { } asset } ? new SheepLevelConfig(id, asset) : null;
        _onLoadOver();
    }
}
