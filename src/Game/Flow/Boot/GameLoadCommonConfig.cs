namespace Game.Flow;

/// <summary>Loads the tables that every player shares, and with them the texts, and reads the saved settings.</summary>
public sealed class GameLoadCommonConfig(GameControl owner)
    : TableLoadingState(GameConstants.GAME_STATE_LOAD_COMMON_CONFIG, GameConstants.GAME_STATE_LOGIN, owner)
{
    private const string ConfigDependentTablePrefix = "config_dependent";

    /// <summary>The tags that a tag builds on, farthest first. A loop in the table ends the chain.</summary>
    public static List<string> GetDependent(string config)
    {
        var earlierOf = new Dictionary<string, string>();
        foreach (var row in TableDatas.GetRows(ConfigDependentTablePrefix))
        {
            if (!earlierOf.TryAdd(row.Text("config"), row.Text("pre_config")))
            {
                Log.Error($"@@@ {row.Text("config")} builds on more than one tag; the first counts.");
            }
        }

        var chain = new List<string> { config };
        while (earlierOf.GetValueOrDefault(chain[0]) is { Length: > 0 } earlier)
        {
            if (chain.Contains(earlier))
            {
                Log.Error($"循环依赖 {config} {chain[0]}");
                break;
            }

            chain.Insert(0, earlier);
        }

        return chain[..^1];
    }

    public override void Update(GameControl owner) => MSG_UI_LOADING_PROGRESS_VALUE.Post(Progress);

    protected override UILoadingModel CreateLoadingModel() => new(() => Progress, () => "loading");

    protected override void StartLoading(Action<int, int> onProgress) => ConfigLoad.GetInstance().LoadCommonConfig(onProgress);

    protected override void OnTablesLoaded() => Localization.Init();

    protected override void Leave() => SettingProxy.GetInstance().LoadData();
}
