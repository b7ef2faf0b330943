/*
 * Runs one visit to a chapter map. The constructor fills the stores from the map's configuration
 * where that is still to be done, then builds fog, items and piece from them. A tap goes through
 * OnClick and FindPath to the moving piece, and OnMoveOver triggers what stands at the
 * destination. Dying items post messages that CityWarScene passes to OnAddItem and OnRemoveItem,
 * which change the open map and the stores together. CityWarScene also calls Arrive after
 * construction, and Update while the visit lasts.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Urban;

/// <summary>One visit to the map of the active chapter: it is built from the two stores, and keeps them up to date.</summary>
public sealed class CityWarSystem : IDisposable
{
    private const float ShowSeconds = 1;
    private const float PinchMin = 6.35f;
    private const float PinchMax = 10;

    // So much of the sky comes into view beside the town, which keeps its border clear of the buttons.
    private static readonly Vector2 Sky = new(210, 490);

    private readonly Scope _scope = new();
    private readonly AStarPathFinder _pathFinder;
    private readonly List<HexCell> _path = [];
    private int _lastItemID;
    private bool _isShowing;
    private bool _areRewardsOpen;
    private bool _isCompletionUntold;

    public CityWarSystem()
    {
        Config = new CityWarMapConfig(ChapterID);
        var town = Config.GetMapBound();
        // The margin is added on both sides: a town of 1000 by 800 gets a border of 1420 by 1780.
        var border = Rect.FromCenter(town.Center, town.Size + (2 * Sky));
        camera = _scope.Add(new SceneCamera(border) { pinchMin = PinchMin, pinchMax = PinchMax });
        role = _scope.Add(new ChessRole(camera));
        _pathFinder = new AStarPathFinder(IsCellWalkable);
        // Both stores must be filled before the fog and the items are read from them below.
        CheckPermanentChapterStorage();
        CheckActivedChapterStorage();
        Fog = new TacticalNebula(Chapters.GetFogKeys(ChapterID));
        foreach (var record in Run.GetItems().Concat(Chapters.GetItems(ChapterID)))
        {
            itemManager.Add(new UrbanItem(record, this));
        }

        // Items added later are numbered above every loaded ID and above the dynamic start, which
        // also keeps Max from failing on a map without items.
        _lastItemID = itemManager.GetItems().Select(item => item.ID).Append(UrbanConstants.DynamicItemStartID).Max();
        role.PlaceOn(Run.GetRolePos());
    }

    public int ChapterID { get; } = Run.GetChapterID();

    public CityWarMapConfig Config { get; }

    public SceneCamera camera { get; }

    public ChessRole role { get; }

    public TacticalNebula Fog { get; }

    public UrbanItemManger itemManager { get; } = new();

    /// <summary>An effect to play once over a cell.</summary>
    public Signal<(HexCell Cell, string Effect)> Flared { get; } = new();

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    private static UrbanChapterListProxy Chapters => UrbanChapterListProxy.GetInstance();

    /// <summary>Tells of the completed chapter once the last treasure has been admired.</summary>
    public void Update()
    {
        // Completion is noted while an item is dying, often with its rewards on screen, so the
        // message waits for the first update after they are closed.
        if (_isCompletionUntold && !_areRewardsOpen)
        {
            _isCompletionUntold = false;
            CityWarHelper.ShowCompletedUI();
        }
    }

    public void ShowRewards(DropResult granted)
    {
        _areRewardsOpen = true;
        UICommonTools.ShowRewards(granted, () => _areRewardsOpen = false);
    }

    public void OnClick(HexCell cell)
    {
        if (_isShowing)
        {
            return;
        }

        if (Fog.IsNebulaCovered(cell))
        {
            UICommonTools.ShowTips("都市大作战迷雾无法行走key");
            return;
        }

        if (!FindPath(cell, _path))
        {
            UICommonTools.ShowTips("大作战无法移动飘字");
            return;
        }

        Flare(cell, "tap");
        role.MoveByPath(_path, () => OnMoveOver(cell));
    }

    /// <summary>The piece's way to a cell; it ends beside an item that cannot be stood on.</summary>
    public bool FindPath(HexCell cell, List<HexCell> path)
    {
        if (!_pathFinder.FindPath(role.Cell, cell, path))
        {
            return false;
        }

        // The search admits a blocked destination, so its cell is cut off here. For an item right
        // beside the piece this leaves an empty path, and the result is still true.
        if (path.Count > 0 && itemManager.At(cell) is { walkable: false })
        {
            path.RemoveAt(path.Count - 1);
        }

        // A piece that is called back between two cells still walks to the middle of one.
        if (path.Count == 0 && role.IsMoving)
        {
            path.Add(role.Cell);
        }

        return true;
    }

    /// <summary>Saves the piece's cell and clears the cloud around it.</summary>
    public void Arrive()
    {
        Run.SetRolePos(role.Cell);
        Fog.ExpoloreRegion(role.Cell, role.exploreRidus);
    }

    /// <summary>Takes the camera to a cell and then acts; taps wait meanwhile, so that nothing is used twice.</summary>
    public void Show(HexCell cell, Action then)
    {
        _isShowing = true;
        camera.TweenMoveTo(CityWarMap.GetCellCenterWorld(cell), ShowSeconds);
        Tween.Timer(ShowSeconds, () =>
        {
            // The flag falls before the action runs, so that an action which calls Show again
            // keeps taps blocked.
            _isShowing = false;
            then();
        }).Unscaled().OwnedBy(_scope);
    }

    public void Flare(HexCell cell, string effect)
    {
        if (effect != "")
        {
            Flared.Raise((cell, effect));
        }
    }

    public void OnAddItem(int configID, HexCell cell)
    {
        // The record is stored first because the item reads its ID, type and cell from it. It has
        // no parameters, so Parameter gives 0 for this item.
        var record = Run.AddItem(++_lastItemID, cell, configID, []);
        itemManager.Add(new UrbanItem(record, this));
        if (record.Type == UrbanItemLogicType.ChooseBuff)
        {
            Run.ResetBuffAd();
        }
    }

    public void OnRemoveItem(int id)
    {
        // The item leaves the map before completion is checked, or the last goal would still count
        // itself. Its ID may be in either store, so both are asked to remove it.
        itemManager.RemoveItem(id);
        Run.TryRemoveItem(id);
        Chapters.TryRemoveItem(ChapterID, id);
        // The stored completion keeps a later removal from completing and reporting the chapter
        // again.
        if (!Chapters.IsChapterCompleted(ChapterID) && CityWarHelper.IsCompleted(itemManager))
        {
            Chapters.CompleteChapter(ChapterID);
            _isCompletionUntold = true;
            CityWarHelper.BIChapter(ChapterID);
        }
    }

    public void OnNebulaUpdate(HexCell cell, int type)
    {
        if (type == CITYWAR_NEBULA_UPDATE_DISPERSE)
        {
            Chapters.RemoveFog(ChapterID, CityWarUtils.ConvertVector2IntToInt(cell));
        }
    }

    public void Dispose() => _scope.Dispose();

    /// <summary>
    /// Fog and terrain block every cell, the two ends included. An item that cannot be stood on
    /// blocks only the cells between them, so that the piece can walk up to it, or away if it
    /// already shares its cell.
    /// </summary>
    private bool IsCellWalkable(HexCell cell, HexCell start, HexCell destination) =>
        !Fog.IsNebulaCovered(cell) && Config.IsWalkable(cell)
        && (cell == start || cell == destination || itemManager.At(cell) is not { walkable: false });

    private void OnMoveOver(HexCell destination)
    {
        // The new cell is saved and its surroundings cleared before the item acts, since a portal
        // may move the piece on at once.
        Arrive();
        role.SetDir(CityWarMap.GetCellCenterWorld(destination));
        // The item is looked up at the tapped cell, not at the piece's, which may have stopped
        // beside it.
        itemManager.At(destination)?.Trigger();
    }

    private void CheckPermanentChapterStorage()
    {
        // Permanent items and fog are copied from the configuration once per chapter; later visits
        // read the store, so what was removed stays away. InitDone comes last, after everything is
        // stored.
        if (Chapters.HasInit(ChapterID))
        {
            return;
        }

        foreach (var cell in ItemsThat(WarItemRow.Permanent))
        {
            Chapters.AddItem(ChapterID, cell.acticleId, cell.coord, cell.configId, cell.parameters);
        }

        foreach (var cell in Config.cells)
        {
            Chapters.AddFog(ChapterID, CityWarUtils.ConvertVector2IntToInt(cell.coord), CITYWAR_NEBULA_GROUP_PLAYER);
        }

        Chapters.InitDone(ChapterID);
    }

    private void CheckActivedChapterStorage()
    {
        // The same is done once per run for the items that start afresh with it, and for the
        // piece's starting cell.
        if (!Run.IsNew())
        {
            return;
        }

        Run.SetRolePos(Config.roleStartCoord);
        foreach (var cell in ItemsThat(WarItemRow.PerRun))
        {
            Run.AddItem(cell.acticleId, cell.coord, cell.configId, cell.parameters);
        }

        Run.SetNew(false);
    }

    private IEnumerable<ChessLevelCellConfig> ItemsThat(int reset) =>
        Config.GetActileCells().Where(cell => Rows<WarItemRow>.Get(cell.configId).Reset == reset);
}
