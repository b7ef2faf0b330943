/*
 * Draws everything from the proxy and the level table, keeping only the chosen tower in _type.
 * Select stores that choice and calls RefreshLocalizationFunction, which redraws the heading,
 * tabs, levels and lineup; the currency message and the lineup picker's callback lead to the same
 * redraw. Because rows are drawn again and again, their handlers are replaced with Set, while the
 * fixed buttons get theirs once with Add on loading.
 */
namespace Game.Modes.Towers;

/// <summary>The towers of the constellations: which are open today, the lineup of the chosen one, and its levels.</summary>
public sealed class UIConstellationTowerMainView : UIBaseView<UIConstellationTowerMainComponents>
{
    private const int SlideDelayMilliseconds = 100;
    private const int LevelsInView = 5;

    /// <summary>
    /// The key of the chosen tower in Towers; zero before the first Select, so OnOpenFunction
    /// checks it against the table's keys before using it.
    /// </summary>
    private int _type;

    private static ConstellationTowerProxy Tower => ConstellationTowerProxy.GetInstance();

    private static Dictionary<int, List<ConstellationTowerLevelTable>> Towers => ConstellationTowerLevelTableDatas.TableDic;

    /// <summary>Leads back here from a battle, with the contests behind.</summary>
    public static void Return()
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        UIManager.GetInstance().Open<UIConstellationTowerMainView>();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Team.Clicked.Add(ChooseTeam);
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIConstellationTowerHelperView>());
        Ui.Coin.Clicked.Add(() =>
            UITipsHelper.DisplayTips(UITipsType.CurrencyTips, GameConstants.CURRENTY_TYPE_CONSTELLATION_TOWER, Ui.Coin.Position));
    }

    protected override void OnOpenFunction()
    {
        var types = Towers.Keys.ToList();
        Tower.NoteVisit();
        // The tower chosen before comes first if the table still has it, then the table's own
        // order; the first open one wins, and the first key serves when all are closed. With keys
        // 1, 2, 3, tower 2 chosen before and only 3 open, the candidates 2, 1, 2, 3 give 3.
        Select(types.Prepend(_type).Where(types.Contains).FirstOrDefault(ConstellationTowerLevelTableDatas.IsOpen, types[0]));
        // Listening starts after Select, since the redraw looks up Towers by _type and needs a
        // valid key there.
        MSG_LORD_REFRESH_CURRENCY.Listen(OpenScope, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        var next = Tower.GetCurrentLevelId(_type);
        Ui.Coins.Text = Tower.CoinText;
        // Without a next level to fight, the heading falls back to the tower's highest level.
        Ui.Heading.Text = ConstellationTowerProxy.TitleOf(_type, next > 0 ? next : Tower.GetMaxLevelId(_type));
        Ui.Boost.Format("tower_star_damage", FormattableString.Invariant($"{Tower.GetIncreased(_type).ToDouble():0.00}"));
        Ui.Tabs.Show([.. Towers.Keys], ShowTab);
        Ui.Levels.Show(Towers[_type], ShowLevel);
        // Draws a stand for each possible place, not just for the heroes chosen, so that free
        // places can be pressed too.
        Ui.Lineup.Show([.. Enumerable.Range(0, ConstellationTowerProxy.MaxRoleCount)], (member, index) => ShowMember(member.Root, index));
    }

    /// <summary>The line that says on which days a tower is open.</summary>
    public static string OpenDays(int type) =>
        Localization.Format("星座挑战关开放时间key", $"<color=#93d869>{ConstellationTowerLevelTableDatas.GetOpenWeekStr(type)}</color>");

    private static void ShowLevel(UIConstellationTowerMainComponents.Level row, ConstellationTowerLevelTable level)
    {
        var state = Tower.GetLevelState(level);
        var number = ConstellationTowerLevelTableDatas.GetIndex(level.Type, level.LevelID) + 1;
        row.Root.Name = $"Level{number}";
        row.Number.Text = $"{number}";
        row.Challenge.Active = row.Preview.Active = state == LevelState.Challenge;
        row.Challenge.RestsFor(ConstellationTowerLevelTableDatas.IsOpen(level.Type) ? null : "星座挑战未开放飘字");
        row.Challenge.Clicked.Set(() => Tower.StartBattle(level.Type));
        row.Sweep.Active = state == LevelState.Sweep;
        row.SweepDot.ActiveValue = Tower.CanSweep(level);
        // No reason is passed while the sweep is possible; otherwise an open tower says that it
        // rests today, and a closed one says that it is closed.
        row.Sweep.RestsFor(
            row.SweepDot.ActiveValue ? null : ConstellationTowerLevelTableDatas.IsOpen(level.Type) ? "rest_today" : "星座挑战未开放飘字");
        row.Sweep.Clicked.Set(() => Sweep(level));
        UIHelper.SetImage(row.Mark, state switch { LevelState.Complete => "ui-tick", LevelState.Unlocked => "icon-lock", _ => null });
        // Levels already won show Reward2, what a sweep pays; the others show Reward1, for the
        // first win.
        ShowRewards(row, level, ofSweep: state is LevelState.Complete or LevelState.Sweep);
    }

    private static void ShowRewards(UIConstellationTowerMainComponents.Level row, ConstellationTowerLevelTable level, bool ofSweep)
    {
        row.Rewards.ShowDrop(ofSweep ? level.Reward2 : level.Reward1);
        row.PreviewText.Key = ofSweep ? "副本界面文字key11" : "星座挑战奖励状态key1";
        // Each press redraws the row's rewards with the flag turned round and installs the handler
        // for the way back, so the button switches between the two rewards.
        row.Preview.Clicked.Set(() => ShowRewards(row, level, !ofSweep));
    }

    private static void Sweep(ConstellationTowerLevelTable level)
    {
        // A null result means that nothing was swept, so no result window opens.
        if (Tower.Sweep(level) is { } rewards)
        {
            UIManager.GetInstance().Open<UIConstellationTowerResultView>(new UIConstellationTowerFightModel(rewards));
        }
    }

    private void ChooseTeam() => Tower.OpenRolesSelectView(_type, RefreshLocalizationFunction);

    private void Select(int type)
    {
        _type = type;
        RefreshLocalizationFunction();
        Ui.List.Offset = Vector2.Zero;
        // The index counts from 0, and is -1 when no level has been won last. With five levels in
        // view, index 4 still fits and the list stays at the top; index 5, the sixth level, is
        // slid to.
        var lastWon = Towers[type].FindIndex(level => Tower.GetLevelState(level) == LevelState.Sweep);
        if (lastWon >= LevelsInView)
        {
            // The row is looked up only when the delay ends, and the wait belongs to OpenScope,
            // which ties it to this opening of the window.
            OpenScope.After(SlideDelayMilliseconds, () => Ui.List.StartSlide(Ui.Levels[lastWon].Root));
        }
    }

    private void ShowTab(UIConstellationTowerMainComponents.Tab tab, int type)
    {
        var (constellation, isOpen) = (Rows<CollectionGroupTableData>.Get(type), ConstellationTowerLevelTableDatas.IsOpen(type));
        tab.Root.Name = $"Tower{type}";
        tab.Sign.Show(constellation.Icon);
        tab.Sign.Grey = tab.Padlock.Active = !isOpen;
        tab.Title.Text = constellation.Name;
        tab.Days.Text = isOpen ? Localization.Format("星座挑战关已开放") : OpenDays(type);
        tab.Chosen.Active = type == _type;
        // A closed tower's tab can still be pressed, but only shows a tip and leaves _type alone.
        tab.Root.Clicked.Set(isOpen ? () => Select(type) : () => UICommonTools.ShowTips("星座挑战未开放飘字"));
    }

    private void ShowMember(FigureStand stand, int index)
    {
        var lineup = Tower.GetRoleIds(_type);
        stand.Clicked.Set(ChooseTeam);
        // With two heroes chosen, places 0 and 1 show figures, place 2 is marked as the next to
        // fill and later ones are plainly free. A hero missing from the role table gets an empty
        // asset name instead of failing.
        if (index < lineup.Count)
        {
            stand.ShowFigure(RoleTableDatas.GetInstance().GetRoleTableData(lineup[index])?.spineAsset ?? "");
        }
        else
        {
            stand.ShowFree(isNext: index == lineup.Count);
        }
    }
}
