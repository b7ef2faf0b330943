/*
 * Shows the hero chosen for brewing and turns clicks into calls on AlchemySystem. UIAlchemyView
 * drives it: Refresh fills the page whenever the alchemy changes, while ShowTime updates the
 * countdown each second and relies on the hero that Refresh stored. The click handlers change the
 * system first and then post MSG_ALCHEMY_VIEW_REFRESH, which brings the open view back to Refresh.
 */
using static Game.Growth.AlchemySystem.SlimeState;

namespace Game.Growth;

/// <summary>The chosen hero as it would be fully grown, its recipe, and the make from start to finish.</summary>
public sealed class AlchemyBrewPage : Column
{
    /// <summary>
    /// The hero shown last, which ShowRole compares with the new one.
    /// </summary>
    private int _roleID;

    private static AlchemySystem Alchemy => AlchemySystem.GetInstance();

    private AlchemyBrewPageComponents Parts => field ??= AlchemyBrewPageComponents.Bind(this);

    public void Refresh()
    {
        ShowRole(Alchemy.SwitchRoleId);
        var state = Alchemy.GetSlimeState();
        // Choosing a hero and starting a make are offered only in WAIT, so the hero cannot be
        // switched here during a make.
        Parts.Make.Active = Parts.Choose.Active = state == WAIT;
        Parts.Making.Active = Parts.Bubbles.Active = state == MAKING;
        Parts.Get.Active = state == DONE;
        Parts.Pieces.Show(new DropResultItem(DropContentItemType.RolePiece, _roleID, Alchemy.GetChipNum(_roleID)));
        Parts.VipMark.Active = Alchemy.IsVip;
        Parts.Duration.Format("制作说明文字", TimeHelper.FormatSpan(Alchemy.MakeTime(_roleID)));
        if (SystemsManager.GetInstance().roleSystem.PiecesOfUse(_roleID) > 0)
        {
            Parts.Owned.Format("alchemy_pieces_owned", RoleProxy.GetInstance().GetRolePiece(_roleID));
        }
        else
        {
            Parts.Owned.Format("role_needs_no_pieces", RoleTexts.Name(_roleID));
        }

        Parts.Make.Show(GameConstants.CURRENCY_TYPE_ALCHEMY, (long)(Rows<AlchemyInfo>.Find(_roleID)?.makeCoins ?? 0));
        // The ad's effect is in seconds and is cut to whole minutes, so 90 gives 1. A missing row
        // gives 0.
        var savedMinutes = (long)(Rows<AdTableData>.Find(Alchemy.Ad_id1)?.EffectNum_1 ?? 0) / TimeHelper.SecondsPerMinute;
        Parts.Video.Show(Alchemy.Ad_id1, Localization.Format("研究去广告文字", savedMinutes));
    }

    public void ShowTime()
    {
        Parts.Time.Text = Alchemy.GetSlimeTime();
        // With 300 of 1200 seconds left the bar stands at 0.75. The floor of 1 keeps a make time
        // of 0 from dividing by zero.
        Parts.Progress.Value = 1 - ((float)Alchemy.MakeSecondsLeft / Math.Max(1, Alchemy.MakeTime(_roleID)));
    }

    protected override void OnBuilt()
    {
        Parts.Choose.Clicked.Add(() => UIManager.GetInstance().Open<UIAlchemyRoleView>());
        Parts.Make.Clicked.Add(OnMakeSlime);
        Parts.Get.Clicked.Add(OnGetSlime);
        Parts.Video.Clicked.Add(() => UIVideoPopupModel.Offer(Alchemy.Ad_id1, Localization.Format("广告二次确认key05"), () =>
        {
            Alchemy.ReduceTimeByAds(Alchemy.Ad_id1);
            MSG_ALCHEMY_VIEW_REFRESH.Post();
        }));
    }

    private void ShowRole(int roleID)
    {
        var isOther = roleID != _roleID;
        _roleID = roleID;
        if (RoleTableDatas.GetInstance().GetRoleTableData(roleID) is not { } role)
        {
            return;
        }

        // Refresh also runs for changes that leave the hero alone, and those must not load the
        // stage again.
        if (isOther)
        {
            Parts.Stage.Show(roleID);
        }

        Parts.RoleName.Key = role.roleNameKey;
        Parts.Grade.Show(role.gradeLevel);
        Parts.MakingText.Format("制作倒计时文字", Localization.Format(role.roleNameKey));
        Parts.Facts.Refresh(roleID, UIRoleMsgsPanelView.Preview);
    }

    private void OnMakeSlime()
    {
        // A refused make leaves the page as it is and tells the player that elixir is short.
        if (!Alchemy.OnMakeSlime())
        {
            UICommonTools.ShowTips("神秘药剂不足提示文字");
            return;
        }

        UIManager.GetInstance().PlayOneShot("kettle");
        Parts.Stage.PlayGrowth();
        MSG_ALCHEMY_VIEW_REFRESH.Post();
    }

    private void OnGetSlime()
    {
        if (Alchemy.OnGetSlime())
        {
            Parts.Stage.PlayLevelUp();
            UICommonTools.ShowTips("恭喜获得标题文字");
        }

        // Posted even when nothing was collected, so that the buttons match the system's state
        // again.
        MSG_ALCHEMY_VIEW_REFRESH.Post();
    }
}
