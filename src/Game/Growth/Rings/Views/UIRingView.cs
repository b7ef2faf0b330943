/*
 * Shows the bag and the details of one selected ring, and passes its buttons on to RingSystem or
 * to the melting windows. Selecting a ring redraws directly, while wearing, enhancing and melting
 * come back as messages, on which the view refreshes. Refresh settles which ring is selected, then
 * fills the list, the details and the actions. The selection is kept as an instance id, so it can
 * outlive its ring and is checked anew each time.
 */
namespace Game.Growth;

/// <summary>The ring bag, and above it the chosen ring to wear, enhance or melt down.</summary>
public sealed class UIRingView : UIBaseView<UIRingComponents>
{
    /// <summary>
    /// 0 when the bag is empty; issued ids start at 1.
    /// </summary>
    private int _selectedID;

    private static RingSystem Rules => SystemsManager.GetInstance().ringSystem;

    private static RingProxy Store => RingProxy.GetInstance();

    public override UIModel? CreateSample()
    {
        foreach (var row in Rows<RingTableData>.All)
        {
            // The first and third sub-attributes share a mark, so the summary switch has something
            // to merge: 0.05 and 0.03 become 0.08.
            Store.AddRing(row.id, row.id * 4, [("1&105&102", 0.05f, true), ("1&112&102", 0.055f, true), ("1&105&102", 0.03f, true)]);
        }

        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_RING_ESSENCE, 200, CurrencyObtainPass.Default);
        // Wears the seventh ring, so the table needs at least seven kinds.
        Rules.EquipRing(Store.Rings.ElementAt(6).InstanceID);
        Rules.IntensifyRing(Store.CurrentRingInstanceID);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        // The handlers read the selected id when clicked, so one subscription serves every later
        // selection.
        Ui.Equip.Clicked.Add(() => Rules.EquipRing(_selectedID));
        Ui.Intensify.Clicked.Add(() => Rules.IntensifyRing(_selectedID));
        Ui.Decompose.Clicked.Add(() => UIManager.GetInstance().Open<UIRingAlertView>(new UIRingAlertModel(_selectedID)));
        Ui.BatchDecompose.Clicked.Add(() => UIManager.GetInstance().Open<UIRingBatchDecomposeView>());
        Ui.Summary.Changed.Add(_ => Refresh());
        Ui.Find.JumpsTo(SystemIds.RingDungeon);
    }

    protected override void OnOpenFunction()
    {
        _selectedID = Store.CurrentRingInstanceID;
        MSG_RING_EQUIP.Listen(OpenScope, _ => Celebrate());
        MSG_RING_INTENSIFY.Listen(OpenScope, _ => Celebrate());
        MSG_RING_DELETE.Listen(OpenScope, _ => Refresh());
        MSG_RING_BATCH_DELETE.Listen(OpenScope, _ => Refresh());
        BIEventHelper.SendRingEvent(BIEventEnum.eRingOperateType.openView, Store.CurrentRing);
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        // A melted ring is no longer found by its id. The selection then falls back to the worn
        // ring, then to the oldest, and is null only for an empty bag.
        var selected = Store.GetRingItemData(_selectedID) ?? Store.CurrentRing ?? Store.Rings.FirstOrDefault();
        _selectedID = selected?.InstanceID ?? 0;
        Ui.Rings.Show([.. Store.Rings], (cell, ring) =>
        {
            cell.Root.Show(ring, ring == selected);
            cell.Root.Clicked.Set(() =>
            {
                _selectedID = ring.InstanceID;
                Refresh();
                Ui.Picture.PopIn();
            });
        });
        Ui.Capacity.Text = $"{Store.RingCount}/{Rules.BagCapacity}";
        Ui.Bag.Active = Ui.BatchDecompose.Active = selected != null;
        Ui.None.Active = selected is null;
        // A ring without a table row keeps its cell in the list, but its details are hidden and
        // not filled.
        Ui.Current.Active = selected?.Row != null;
        if (selected?.Row is { } row)
        {
            ShowRing(selected, row);
            ShowActions(selected);
        }
    }

    private void ShowRing(RTSRingItemData ring, RingTableData row)
    {
        Ui.Picture.Show(row.icon);
        var colour = PropTableDatas.GetInstance().GetQualityTableData(row.quality)?.textColor;
        var enhancement = UIRingItemView.EnhancementText(ring);
        // "+3" follows the name directly, while a word for the top level gets a space. An empty
        // text yields the null character, which is no letter, so no gap is added.
        var gap = char.IsLetter(enhancement.FirstOrDefault()) ? " " : "";
        Ui.RingName.Text = $"<color=#{colour}>{row.Look.Name}{gap}{enhancement}</color>";
        Ui.Quality.Show(row.quality);
        ShowNatural(Ui.Attack, row.attackMark.affectedAttributeID, RingSystem.CalculateRingATK(ring));
        // Recovery has no line of its own here; its value is the same as that of health.
        ShowNatural(Ui.Health, row.hpMark.affectedAttributeID, RingSystem.CalculateRing_Hp_HPRecover(ring));
        Ui.Skill.Show(row.skillID, ring.Lv);
        Ui.Extras.Show(RingSystem.HandleTheSames(Ui.Summary.IsOn, ring), (line, extra) => line.Root.Show(extra.AttributeID, extra.Value));
    }

    // In whole percents, and with a unit from a thousand on.
    private static void ShowNatural(AttributeLine line, int attribute, float value)
    {
        // Below 10 the fraction of a percent is cut off: 0.256 shows 25%. From 10 on, which is
        // 1000%, OperationData writes the number.
        var percent = value < 10 ? $"{(int)(value * 100)}" : OperationData.Create(value * 100, 0).ToString();
        line.Show(AttributeMsgTableData.GetIconName(attribute), AttributeMsgTableData.GetName(attribute), percent + "%");
    }

    private void ShowActions(RTSRingItemData ring)
    {
        // RingSystem ignores both melting and wearing the worn ring, so these two buttons give the
        // reason instead.
        Ui.Decompose.RestsFor(ring == Store.CurrentRing ? "prop_in_use" : null);
        Ui.Equip.RestsFor(ring == Store.CurrentRing ? "prop_in_use" : null);
        Ui.Return.Text = $"+{RingSystem.DecomposedObtainCount(ring)}";
        Ui.Intensify.RestsFor(ring.EnhancementLv < Rules.EnhancementMaxLevel ? null : "tips文字key20");
        // The price is shown only below the top level, where there is still a next step to buy.
        if (ring.EnhancementLv < Rules.EnhancementMaxLevel)
        {
            Ui.Intensify.Show(GameConstants.CURRENCY_TYPE_RING_ESSENCE, RingSystem.IntensifyConsumedCount(ring));
        }
        else
        {
            Ui.Intensify.ShowText(Localization.Format("UIKey_Ring_MainMaxLv"));
        }
    }

    private void Celebrate()
    {
        // Redraws first, so that the effects play over the ring's new figures.
        Refresh();
        Ui.Picture.Bump();
        Ui.Sparks.Play();
        UIManager.GetInstance().PlayOneShot("upgrade");
    }
}
