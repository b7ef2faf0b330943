/*
 * Draws a spirit, or an empty or locked place, on a card that is also a button. Set resets the
 * shared parts, then ShowSpirit fills in the spirit and ShowGrowth adds bonuses and skill text if
 * wanted. SetSlot finds the spirit of a slot, goes through Set and then overrides what depends on
 * the slot. ShowsGrowth has to be set before Set, which reads it.
 */
namespace Game.Events.Holy;

/// <summary>The card of a spirit, or of a slot that is empty or locked.</summary>
public sealed class UIMysticSubview : Button
{
    private const float UncomposedAlpha = 0.75f;
    private const float GrowthHeight = 156;
    private const float InCorner = 16;
    private const float BesideDot = 44;

    /// <summary>Tells the spirit's bonuses and what its skill does, on a card that is tall enough.</summary>
    public bool ShowsGrowth { get; set; }

    public bool IsSelected { get => Parts.Ring.Active; set => Parts.Ring.Active = value; }

    public bool ShowsRedDot
    {
        get => Parts.Dot.ActiveValue;
        set
        {
            Parts.Dot.ActiveValue = value;
            // The quality name moves from 16 to 44 off the edge to make room for the dot.
            Parts.QualityName.Right = value ? BesideDot : InCorner;
        }
    }

    private UIMysticSubviewComponents Parts => field ??= UIMysticSubviewComponents.Bind(this);

    /// <param name="mystic">Null shows a place to fill.</param>
    /// <param name="playAnimLock">Lets a spirit move in full colour although it is not composed.</param>
    public void Set(MysticMember? mystic, bool playAnimLock = true)
    {
        Parts.Frame.Show(mystic is null ? "ui-item-empty" : "ui-item-" + ItemCard.QualityName(mystic.inherent));
        (Parts.Spirit.Active, Parts.Plus.Active) = (mystic != null, mystic is null);
        Parts.Growth.Active = ShowsGrowth && mystic != null;
        // Selection and dot are cleared on each call, so a caller sets them afterwards.
        Parts.Lock.Active = IsSelected = ShowsRedDot = false;
        if (mystic != null)
        {
            // Only a spirit that is not composed, with playAnimLock false, is shown dormant.
            ShowSpirit(mystic, isLively: mystic.composed || playAnimLock);
        }

        if (Parts.Growth.Active)
        {
            ShowGrowth(mystic!);
        }
    }

    public void SetSlot(int index)
    {
        var holy = HolyRuntime.Current;
        var mystic = holy.GetMystic(holy.GetPresence(index));
        var isUnlocked = holy.IsSlotUnlocked(index);
        // Has to come first, since it resets the lock, the plus and the dot that the lines below
        // decide.
        Set(mystic);
        Parts.Present.Active = false;
        // Set shows the plus wherever no spirit stands; a locked slot takes it back.
        Parts.Plus.Active &= isUnlocked;
        Parts.Lock.Active = !isUnlocked;
        Parts.LockTips.Format("秘灵系统文字key06", holy.GetSlotUnlockStage(index));
        // The dot calls for filling the slot, so it needs an open, empty place and a spirit to put
        // there.
        ShowsRedDot = isUnlocked && mystic is null && holy.HaveCandidates();
    }

    public void Cheer() => Parts.Figure.PlayOnce("cheer");

    private void ShowGrowth(MysticMember mystic)
    {
        // Lifts the spirit by 156 to leave room for the growth part.
        Parts.Spirit.Bottom = GrowthHeight;
        Parts.Bonuses.Show(mystic.properties, static (cell, bonus) =>
        {
            cell.Icon.Show(AttributeMsgTableData.GetIconName(bonus.Mark.affectedAttributeID));
            cell.Value.Text = "+" + UIHelper.FormatPercent(bonus.Value);
        });
        // A skill without data leaves the text empty.
        Parts.SkillText.Text = SkillConfig.GetSkillData(mystic.Config.skill1)?.GetDescription(mystic.skillLevel) ?? "";
    }

    private void ShowSpirit(MysticMember mystic, bool isLively)
    {
        Parts.Figure.Figure = mystic.Config.spine;
        // Speed 0 freezes the figure in its pose, while the lower alpha and the frame's colour
        // mark it as dormant.
        Parts.Figure.Actor.Speed = isLively ? 1 : 0;
        Parts.Figure.Alpha = isLively ? 1 : UncomposedAlpha;
        Parts.Frame.Color = isLively ? Color.White : Theme.ColorOf("dormant");
        Parts.Title.Key = mystic.Config.name;
        Parts.Stars.SetStarNum(mystic.star);
        Parts.Level.Text = $"Lv.{mystic.level}/{mystic.maxLevel}";
        Parts.QualityName.Key = "quality_" + ItemCard.QualityName(mystic.inherent);
        Parts.SkillIcon.Show(mystic.Config.skillIcon);
        Parts.SkillLevel.Text = UIHelper.FormatLevel(mystic.skillLevel);
        Parts.SkillProgress.Value = mystic.skillProgress;
        // The growth mark is for composed spirits; the others get a note of their pieces against
        // the price instead.
        Parts.CanGrow.Active = mystic.composed && mystic.ShowRedDot();
        Parts.Note.Text = mystic.composed ? "" : Localization.Format(mystic.GetComposeTextKey(), mystic.piece, mystic.NextPrice);
        Parts.Present.Active = HolyRuntime.Current.IsPresent(mystic.id);
    }
}
