namespace Game.Flow;

/// <summary>Asks once on each device to accept the privacy policy and the terms of use; accepting is the only way out.</summary>
public sealed class UIAgreementView : UIBaseView<UIAgreementComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Privacy.CallbackDic[0] = WebPage.OpenPrivacyPolicy;
        Ui.Terms.CallbackDic[0] = WebPage.OpenTermsOfUse;
        Ui.Accept.Clicked.Add(Accept);
    }

    private void Accept()
    {
        Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse = true;
        CloseSelf();
    }
}
