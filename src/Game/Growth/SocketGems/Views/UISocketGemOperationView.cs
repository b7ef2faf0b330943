/*
 * Shows one gem's bonuses, skills and state, either as a plain description or with buttons to set,
 * upgrade and browse. Show is the single place that changes the current gem: opening, the arrows
 * and an upgrade all go through it, and the handlers read the gem at the time of the click.
 * Setting the gem closes the view, and closing calls the model's OnClosed, through which the
 * opener can redraw itself.
 */
namespace Game.Growth;

/// <summary>One gem in detail, to set or upgrade it, with arrows to the others of its socket.</summary>
public sealed class UISocketGemOperationView : UIBaseView<UISocketGemOperationComponents, UISocketGemOperationModel>
{
    private SocketGemTableData _gem = null!;

    private static SocketGemSystem Gems => SystemsManager.GetInstance().socketGemSystem;

    private static PropGrowthSystem Props => Gems.PropGrowthSystem;

    /// <summary>
    /// Worked out from the current gem at each read, so it follows the arrows; -1 on a side means
    /// that the socket's list ends there.
    /// </summary>
    private (int Previous, int Next) Neighbours => Gems.tableDatas.GetAdjacentIDs(_gem.label, _gem.id);

    public override UIModel CreateSample()
    {
        // Takes the last but one gem of the first socket, so that both arrows can have a
        // neighbour; it needs at least two gems there.
        var gemID = Gems.tableDatas.OfLabel(1)[^2].id;
        Props.AddProp(gemID, 3);
        return new UISocketGemOperationModel(gemID, displayTipsContent: false);
    }

    [Tips(UITipsType.SocketGemTips)]
    internal static void ShowTips(object?[] args) =>
        UIManager.GetInstance().Open<UISocketGemOperationView>(new UISocketGemOperationModel((int)args[0]!, displayTipsContent: true));

    protected override void OnLoadedFunction()
    {
        Ui.Previous.Clicked.Add(() => Show(Neighbours.Previous));
        Ui.Next.Clicked.Add(() => Show(Neighbours.Next));
        Ui.Equip.Clicked.Add(() =>
        {
            Gems.EquipGem(_gem.id);
            CloseSelf();
        });
        Ui.Intensify.Clicked.Add(() =>
        {
            Gems.Intensify(_gem.id);
            // Shows the same gem again, because its level and what can still be upgraded may have
            // changed.
            Show(_gem.id);
        });
        Ui.Intensify.Refused.Add(() => Props.ExplainNoUpgrade(GameConstants.PROP_TYPE_SOCKET_GEM, _gem.id));
    }

    protected override void OnOpenFunction()
    {
        Ui.Actions.Active = Ui.Previous.Active = Ui.Next.Active = !Model.displayTipsContent;
        Show(Model.propID);
    }

    /// <summary>
    /// Tips are opened without a callback, hence the null check.
    /// </summary>
    protected override void OnCloseFunction() => Model.OnClosed?.Invoke();

    /// <summary>
    /// Drops the bonuses that the gem lacks, so that they get no line.
    /// </summary>
    private static (AttributeParametersMark Mark, float Value)[] Valid(params (AttributeParametersMark Mark, float Value)[] bonuses) =>
        Array.FindAll(bonuses, static bonus => bonus.Mark.IsValid);

    // The second of either kind counts without being shown.
    private (AttributeParametersMark Mark, float Value)[] GetOwningEffect(PropTableData prop, int level) => Valid(
        (prop.attributeParametersMark, Props.tableDatas.GetHavingBonus(prop.id, level)),
        (prop.attributeParametersMark_2, Props.tableDatas.GetHavingBonus_2(prop.id, level)));

    private (AttributeParametersMark Mark, float Value)[] GetWearingEffect(int level) => Valid(
        (_gem.Wearing[0].Bonus.Mark, Gems.tableDatas.GetWearingBonus(_gem.id, level)),
        (_gem.Wearing[2].Bonus.Mark, Gems.tableDatas.GetWearingBonus_2(_gem.id, level)));

    private void Show(int gemID)
    {
        // An id without a row throws here. The arrows avoid passing -1 because each is disabled
        // when its neighbour is not above 0.
        _gem = Gems.tableDatas.GetTableData(gemID) ?? throw new KeyNotFoundException($"Prop {gemID} has no row in \"gemstone\".");
        var prop = Props.tableDatas.tableDatas[gemID];
        var level = Props.ProxyLogic.GetPropLevel(gemID);
        Ui.Panel.TitleKey = prop.nameKey;
        Ui.Quality.Show(prop.quality);
        Ui.Gem.Show(prop, Props);
        // The lock marks a gem that is not owned, but a plain description leaves it out.
        Ui.Gem.SetLock(!Model.displayTipsContent && !Props.OwnOneProp(gemID));
        Ui.Owning.Show(GetOwningEffect(prop, level), (line, bonus) => line.Root.Show(bonus.Mark.affectedAttributeID, bonus.Value));
        Ui.Wearing.Show(GetWearingEffect(level), (line, bonus) => line.Root.Show(bonus.Mark.affectedAttributeID, bonus.Value));
        Ui.Skills.Show(_gem.skillIDs, (card, skillID) => card.Root.Show(skillID, level));
        (Ui.Previous.Interactable, Ui.Next.Interactable) = (Neighbours.Previous > 0, Neighbours.Next > 0);
        Ui.Intensify.Interactable = Ui.IntensifyDot.ActiveValue = Props.EnableUpgrade(gemID);
        // Ownership is checked first, so a missing gem is reported as such; null means that
        // nothing stands in the way.
        Ui.Equip.RestsFor(
            !Props.OwnOneProp(gemID) ? "prop_not_owned" : Gems.GetEquippedGem(_gem.label) == _gem ? "prop_in_use" : null);
        // Reads the button's state, so it must follow RestsFor. The dot marks only the gem that
        // QuickWear would choose for this socket.
        Ui.EquipDot.ActiveValue = Ui.Equip.Interactable && Gems.GetMaxWearingBonus_GemID(_gem.label) == gemID;
    }
}
