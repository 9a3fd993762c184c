namespace Zelk;

/// <summary>A question that is answered by typing.</summary>
public sealed class EditBoxHUD : MsgBoxHUD
{
    InputFieldCustom[] m_EditFields = [];

    /// <param name="texts">What the fields begin with, no more than there are fields.</param>
    public void Show(string[] texts, ButtonDelegate? yes, ButtonDelegate? no)
    {
        Show("", yes, no, Anchor.Top);
        for (var i = 0; i < texts.Length; i++)
            m_EditFields[i].Text = texts[i];
    }

    public string GetEditText(int index) => m_EditFields[index].Text;
}
