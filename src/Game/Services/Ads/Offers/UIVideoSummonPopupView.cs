/*
 * Opens for offers posted with MSG_VIDEO_OPEN_POP_VIEW_SUMMON and shows the number of summons with
 * an effect for their type. The video button hands over to the model's Play, which passes the
 * result to the feature; cancel only closes the window.
 */
namespace Game.Services;

/// <summary>Asks whether the player wants to watch a video for summons. Declining gives the feature no answer.</summary>
public sealed class UIVideoSummonPopupView : UIBaseView<UIVideoSummonPopupComponents, UIVideoSummonPopupModel>
{
    public override UIModel CreateSample() =>
        new UIVideoSummonPopupModel(301, Localization.Format("商店界面文字key16"), (_, _) => { }) { SummonPropType = 1, SummonTimes = 15 };

    protected override void OnCtorFunction() =>
        MSG_VIDEO_OPEN_POP_VIEW_SUMMON.Listen(ViewScope, offer => offer.Ask<UIVideoSummonPopupView>());

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Video.Clicked.Add(OnClickVideoButton);
    }

    protected override void OnOpenFunction()
    {
        SwitchEffect(Model.SummonPropType);
        Ui.Desc.Text = Model.Desc;
        Ui.Count.Text = $"x{Model.SummonTimes}";
        Ui.Desc_1.Text = Model.Desc_1;
    }

    private void SwitchEffect(int propType)
    {
        // Types count from 1 and the array from 0: type 1 lights Effect_0 and type 4 lights
        // Effect_3. A type outside 1 to 4 lights none.
        Widget[] effects = [Ui.Effect_0, Ui.Effect_1, Ui.Effect_2, Ui.Effect_3];
        for (var i = 0; i < effects.Length; i++)
        {
            effects[i].Active = i == propType - 1;
        }
    }

    private void OnClickVideoButton()
    {
        Model.Play();
        CloseSelf();
    }
}
