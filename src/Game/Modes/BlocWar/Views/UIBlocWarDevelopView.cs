using static Game.Modes.BlocWar.BlocWarDevelopment;

namespace Game.Modes.BlocWar;

/// <summary>Where energy is donated to the faction's attributes, below the factions in the order of their strength.</summary>
public sealed class UIBlocWarDevelopView : UIBaseView<UIBlocWarDevelopComponents>
{
    private static readonly string[] Icons = ["icon-power", "icon-sword", "icon-shield"];

    private FactionclashAttributeType _selected = FactionclashAttributeType.Strength;

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public override UIModel? CreateSample() => BlocWarSamples.Join(this);

    protected override void OnLoadedFunction()
    {
        Ui.Rules.Clicked.Add(() => UIBlocWarMainView.ShowRules("bloc_develop_rules"));
        Ui.UpgradeBtn.Clicked.Add(() => Donate(1));
        Ui.FastUpgradeBtn.Clicked.Add(() => Donate(FastAmount(_selected)));
    }

    protected override void OnOpenAnimationDoneFunction() =>
        UIBlocWarMainView.ShowRules("bloc_develop_rules", Player.PLAYER_FLAG_BLOCWAR_DEVELOPPANEL_FIRST_ENTER);

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        var factions = War.Standings;
        Ui.Factions.Show([.. factions.OrderByDescending(Strength)], (cell, faction) =>
        {
            cell.Flag.Show(Rows<GroupTable>.Get(faction.Id).Icon);
            cell.Mine.Active = faction == War.OwnFaction;
            cell.Place.Show(factions.Select(Strength).Distinct().Count(strength => strength >= Strength(faction)));
            cell.Strength.Text = $"<sprite name={Icons[0]}>{Strength(faction)}";
            cell.Bonus.Format("阵营争锋阵营强度效果描述1", $"{ScoreBonus(faction) * 100:0}%");
        });
        Ui.Attributes.Show(Enum.GetValues<FactionclashAttributeType>(), ShowAttribute);
        Ui.Progress.Show(BlocWarLadder.Faction);
        Ui.UpgradeBtn.Interactable = Ui.FastUpgradeBtn.Interactable = CanAddExp(_selected);
        Ui.FastWords.Format("阵营争锋养成注入按钮2", Math.Max(0, FastAmount(_selected)));
    }

    private void ShowAttribute(UIBlocWarDevelopComponents.Line line, FactionclashAttributeType type)
    {
        var (level, exp) = (LevelOf(War.OwnFaction, type), ExpOf(War.OwnFaction, type));
        line.Root.Name = $"{type}";
        line.Ring.Active = type == _selected;
        line.Icon.Show(Icons[(int)type - 1]);
        line.Title.Format($"阵营争锋养成点{(int)type}", level.Level);
        line.Effect.Format($"阵营争锋养成点描述{(int)type}", $"{level.AttributeGrowth * 100:0}%");
        line.Bar.Value = level.IsMax ? 1 : (float)(exp - level.Start) / (level.Require - level.Start);
        line.Amount.Text = level.IsMax ? Localization.Format("通用key最多") : $"{exp - level.Start}/{level.Require - level.Start}";
        line.Root.Clicked.Set(() =>
        {
            _selected = type;
            RefreshLocalizationFunction();
        });
    }

    private void Donate(long energy) => RequestAddExpData(energy, _selected, () =>
    {
        RefreshLocalizationFunction();
        Ui.Attributes[(int)_selected - 1].Icon.Bump(1.4f);
    });
}
