namespace Game.Flow;

/// <summary>Loads the tables that every player shares, and with them the texts, and reads the saved settings.</summary>
public sealed class GameLoadCommonConfig(GameControl owner)
    : TableLoadingState(GameConstants.GAME_STATE_LOAD_COMMON_CONFIG, GameConstants.GAME_STATE_LOGIN, owner)
{
    public override void Update(GameControl owner) => MSG_UI_LOADING_PROGRESS_VALUE.Post(Progress);

    protected override UILoadingModel CreateLoadingModel() => new(() => Progress, () => "loading");

    protected override void StartLoading(Action<int, int> onProgress) => ConfigLoad.GetInstance().LoadCommonConfig(onProgress);

    protected override void OnTablesLoaded() => Localization.Init();

    protected override void Leave() => SettingProxy.GetInstance().LoadData();
}
