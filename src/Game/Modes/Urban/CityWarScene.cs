using static Game.Config.GameConstants;

namespace Game.Modes.Urban;

/// <summary>A stay on a chapter's map, which may begin with the outcome of a battle.</summary>
public sealed class CityWarScene : SingletonObject<CityWarScene>, IModeScene
{
    public CityWarScene()
    {
        MSG_CITY_WAR_ADD_NEW_ITEM.Listen(SingletonManager.GameScope, (configID, cell) => Visit?.OnAddItem(configID, cell));
        MSG_CITY_WAR_REMOVE_ITEM.Listen(SingletonManager.GameScope, id => Visit?.OnRemoveItem(id));
        MSG_CITYWAR_NEBELA_UPDATE.Listen(SingletonManager.GameScope, (cell, type) => Visit?.OnNebulaUpdate(cell, type));
    }

    /// <summary>Null while no map is open.</summary>
    public CityWarSystem? Visit { get; private set; }

    private static UIManager Views => UIManager.GetInstance();

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    [GameStep(GamePhase.Start, 28)]
    public void Register() => GameControl.State<GameCityWar>().Scene = this;

    /// <summary>Builds the map of the active chapter, without its screens.</summary>
    public CityWarSystem BeginVisit()
    {
        Visit?.Dispose();
        Visit = new CityWarSystem();
        Visit.Arrive();
        return Visit;
    }

    /// <summary>A fresh run of the first chapter, for the screens that are opened on their own.</summary>
    public CityWarSystem BeginSample()
    {
        Run.Start(UrbanConstants.FirstChapter);
        return BeginVisit();
    }

    public void Open(object? parameter)
    {
        var needsIntroduction = Run.IsNew() && Run.GetChapterID() == UrbanConstants.FirstChapter;
        var visit = BeginVisit();
        GameCamera.GetInstance().AdaptToMode(GameCamera.Type.CityWar);
        SoundManager.GetInstance().PlayMusic("minigame");
        Views.Close<UICutSceneView>();
        Views.Open<UICityWarMainView>(new UICityWarMainModel(visit));
        if (needsIntroduction)
        {
            Views.Open<UIUrbanFirstEnterView>();
        }

        if (Run.TakeBeatenItem() is not 0 and var beaten)
        {
            visit.itemManager.GetItem(beaten)?.Settlement();
        }
        else if (parameter is CitywarContexts { judge: LEVEL_ARE_JUDGE_FAIL } lost)
        {
            UIChallengeFailedView.Show(LevelCatalogue.TypeOf(lost.levelID));
        }
    }

    public void Update() => Visit?.Update();

    public void Close()
    {
        Visit?.Dispose();
        Visit = null;
    }
}
