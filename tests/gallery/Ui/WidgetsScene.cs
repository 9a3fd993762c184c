/*
 * Draws a reference sheet of the interface: controls in five states, item cells, window parts,
 * bars, colours and signs. Build creates the page first, since the other methods all add to it,
 * and each of them fills its own region by fixed coordinates. Controls are set up with their
 * values and then pushed into a state by Force, without any pointer. One text field is the
 * exception: Controls keeps it in a field, and Build gives it real focus at the end.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Every control in every state, with bars, colours and signs.</summary>
public sealed class WidgetsScene : GalleryScene
{
    /// <summary>
    /// The order is relied upon: Controls uses the index as column and treats 3 as selected and 4
    /// as closed off, and the scroll bars in Windows take the first three.
    /// </summary>
    static readonly FrameState[] States = [FrameState.Normal, FrameState.Highlighted, FrameState.Pressed, FrameState.Selected, FrameState.Disabled];
    static readonly Color Faint = Color.Hex("#c9c0a4");

    Page page = null!;
    DropDown open = null!;
    /// <summary>
    /// Set by Controls in the Selected column; Build may not touch it earlier.
    /// </summary>
    InputField typing = null!;

    public override void Build()
    {
        page = new Page();
        Controls();
        Cells();
        Windows();
        Bars();
        Palette();
        Signs();
        Line(page.Root, 18, 413, 1244);
        Line(page.Root, 18, 543, 1244);
        // Comes after Controls, which assigns the field. Focus and a full selection show the
        // Selected state here in place of a forced look.
        typing.Activate();
        typing.SelectAll();
    }

    static void Line(SceneObject under, float x, float y, float width) => Page.Put("Line", under, x, y, width, 1).Add<Frame>().Style = "Line";

    /// <summary>
    /// Columns start at 172, 299, 426, 553 and 680; a control 116 wide leaves 11 to the next.
    /// </summary>
    static float Column(int i) => 172 + (i * 127);

    /// <summary>Shows a state without a pointer: every frame and sign of the control takes it.</summary>
    static void Force(SceneObject control, FrameState state)
    {
        // The control gets switched off so that the look is left to the calls below. A control
        // without a Selectable, such as a plain cell, may pass through here as well.
        if (control.Get<Selectable>() is { } selectable)
            selectable.Enabled = false;
        foreach (var look in control.GetAllInChildren<IStateLook>())
            look.Show(state, 0);
        // Sinks by one unit, as y grows upwards here. Pressed controls without a Button stay where
        // they are.
        if (state == FrameState.Pressed && control.Get<Button>() is not null)
            control.Get<RectNode>()!.AnchoredPosition -= new Vector2(0, 1);
    }

    /// <summary>
    /// Puts the name slightly above the given line and the size under it: for y 37 they stand at 35
    /// and 54.
    /// </summary>
    void Heading(float y, string name, string size)
    {
        page.Text($"<b>{name}</b>", 18, y - 2, 150);
        page.Text(size, 18, y + 17, 150).Color = Faint;
    }

    void Controls()
    {
        string[] names = ["Normal", "Hovered", "Pressed", "Selected", "Closed off"];
        for (var i = 0; i < 5; i++)
            page.Text($"<b>{names[i]}</b>", Column(i), 10, 116, 22, Anchor.Center);
        Heading(37, "Button", "116 × 38");
        Heading(85, "Tab", "116 × 38");
        Heading(132, "Toggle", "56 × 28");
        Heading(176, "Slider", "116 × 28");
        Heading(221, "Drop-down", "116 × 38");
        Heading(268, "Text field", "116 × 38");
        Heading(328, "Item cell", "72 × 72");
        // One round fills one column, and the index also picks the state. Values are set before
        // Force, so that the forced look has the last word.
        for (var i = 0; i < 5; i++)
        {
            var button = page.Widget("Button", Column(i), 37);
            button.Find("Label")!.Get<Label>()!.Text = "Search";
            Force(button, States[i]);

            var tab = page.Widget("Tab", Column(i), 85);
            tab.Find("Label")!.Get<Label>()!.Text = "Gear";
            tab.Find("Sign")!.Get<Picture>()!.Sprite = App.Current.Assets.Load<Sprite>("UI/Icons/bag");
            Force(tab, States[i]);

            // The toggle is 56 wide and starts 14 in, so it ends at 70 and leaves 7 before the
            // word at 77.
            var toggle = page.Widget("Toggle", Column(i) + 14, 137);
            toggle.Get<Toggle>()!.IsOn = i == 3;
            toggle.Get<Toggle>()!.Interactable = i != 4;
            page.Text(i == 3 ? "<b>On</b>" : "<b>Off</b>", Column(i) + 77, 140).Color = i == 4 ? Color.Hex("#a39d84") : Color.Hex("#ebe3ca");
            Force(toggle, States[i]);

            var slider = page.Widget("Slider", Column(i), 181);
            // The pressed and selected sliders stand further along than the other three, so both
            // fillings can be compared.
            slider.Get<Slider>()!.Value = i is 2 or 3 ? 0.65f : 0.4f;
            Force(slider, States[i]);

            var choice = page.Widget("DropDown", Column(i), 221);
            choice.Get<DropDown>()!.Options = ["Easy", "Normal", "Hard"];
            choice.Get<DropDown>()!.Value = 1;
            Force(choice, States[i]);

            var field = page.Widget("InputField", Column(i), 268);
            field.Get<InputField>()!.Text = "Mara";
            // The selected field is spared, because Force would switch off a control that Build
            // has yet to activate.
            if (i != 3)
                Force(field, States[i]);
            else
                typing = field.Get<InputField>()!;
        }
    }

    /// <summary>
    /// Has its own list of states, since Accepts and Empty exist for cells and are not in States.
    /// Five entries fill the same five columns.
    /// </summary>
    void Cells()
    {
        (FrameState State, string Thing, string Count, string Name)[] cells =
        [
            (FrameState.Normal, "revolver", "5/6", "filled"),
            (FrameState.Highlighted, "machete", "", "hovered"),
            (FrameState.Accepts, "medkit", "", "drop here"),
            (FrameState.Selected, "geiger", "", "in the hand"),
            (FrameState.Empty, "", "", "empty"),
        ];
        for (var i = 0; i < cells.Length; i++)
        {
            // Centres a cell 72 wide in a column of 116: (116 - 72) / 2 = 22.
            var cell = page.Widget("ItemCell", Column(i) + 22, 313);
            var picture = cell.Find("Picture")!.Get<Picture>()!;
            // An empty name loads nothing, and the next line then hides the picture instead of
            // leaving one without a sprite.
            picture.Sprite = cells[i].Thing.Length > 0 ? App.Current.Assets.Load<Sprite>("UI/Items/" + cells[i].Thing) : null;
            picture.Enabled = picture.Sprite != null;
            // The item under "drop here" is dimmed, as it is not in the cell yet.
            picture.Alpha = cells[i].State == FrameState.Accepts ? 0.65f : 1;
            cell.Find("Count")!.Get<Label>()!.Text = cells[i].Count;
            Force(cell, cells[i].State);
            page.Text(cells[i].Name, Column(i), 386, 116, 22, Anchor.Center).Color = Faint;
        }
    }

    void Windows()
    {
        var panel = Page.Put("Window", page.Root, 822, 12, 440, 146);
        var frame = panel.Add<Frame>();
        (frame.Cut, frame.Screws, frame.Seed) = (16, true, 822);
        var title = page.Text("<b>Window frame</b>", 16, 10, 300, 26, Anchor.Left, panel);
        title.FontSize = 20;
        Line(panel, 16, 42, 408);
        // The figures in these captions are plain text and are not read from the frames. Whoever
        // changes a look has to change them by hand.
        page.Text("cut 16, edge 1.5", 240, 12, 162, 22, Anchor.Right, panel).Color = Color.Hex("#bdb499");
        var body = page.Text("Fill #333829 to #191c15 at 94%, edge #cfc6a8 with worn gaps, inner line black 38%. Shadow 6 down, blur 7, black 55%.", 16, 50, 408, 90, Anchor.TopLeft, panel);
        body.Wrap = true;

        open = page.Widget("DropDown", 822, 172, 132, 36).Get<DropDown>()!;
        open.Options = ["Easy", "Normal", "Hard"];
        // The options go in first, because the value is an index into them: 1 is "Normal".
        open.Value = 1;
        open.Open();

        for (var i = 0; i < 3; i++)
        {
            // The bars stand at 1188, 1214 and 1240 with values 0.84, 0.64 and 0.44, in the
            // normal, highlighted and pressed states.
            var bar = page.Widget("ScrollBar", 1188 + (i * 26), 172);
            (bar.Get<ScrollBar>()!.Part, bar.Get<ScrollBar>()!.Value) = (0.44f, 0.84f - (i * 0.2f));
            Force(bar, States[i]);
        }

        var tip = Page.Put("Tip", page.Root, 972, 172, 196, 64);
        var tipFrame = tip.Add<Frame>();
        (tipFrame.Style, tipFrame.Edge) = ("Tip", Color.Hex("#f0a83c"));
        page.Text("<b>Tooltip</b>", 12, 9, 170, 22, Anchor.Left, tip).Color = Color.Hex("#f0a83c");
        page.Text("edge #f0a83c, cut 8", 12, 31, 180, 22, Anchor.Left, tip);

        var plate = Page.Put("Plate", page.Root, 972, 249, 196, 60);
        var plateFrame = plate.Add<Frame>();
        (plateFrame.Style, plateFrame.Cut) = ("Tip", 7);
        page.Text("<b>64%</b>", 10, 5, 100, 26, Anchor.Left, plate).FontSize = 20;
        var condition = Page.Put("Condition", plate, 10, 38, 176, 8).Add<Bar>();
        (condition.Value, condition.Pieces) = (0.5f, 4);
        page.Text("Target plate", 66, 7, 120, 22, Anchor.Right, plate);

        page.Text("<b>Scroll bar</b> <color=#c9c0a4>12 wide, thumb 8: normal, hovered, dragged</color>", 822, 320);
        page.Text("<b>Text</b> <color=#c9c0a4>Noto Sans 16, speech 18, numbers 20 and 24</color>", 822, 344);
        page.Text("<b>Motion</b> <color=#c9c0a4>ease in 0.2 s, hover 0.1 s, pressed 1 down</color>", 822, 368);
    }

    void Bars()
    {
        Bar(0, "Hit points", "200 × 16", 16, 0.62f, "Health", "loss ahead 32%").Ghost = 0.17f;
        // Clears the 20 ticks that the helper gives every bar.
        Bar(1, "Radiation", "200 × 12", 12, 0.31f, "Radiation", "#dcea6c, #97a52e").Ticks = 0;
        Bar(2, "Weight", "200 × 12", 12, 0.66f, "Plain", "#ece2c4, #a79d7e");
        page.Text("<b>Action points</b>", 18, 512);
        page.Text("lamp 18", 140, 512).Color = Faint;
        var lamps = Page.Put("Lamps", page.Root, 222, 514, 200, 18).Add<Lamps>();
        (lamps.Lit, lamps.Held) = (3, 2);
        page.Text("on, held, spent", 432, 512).Color = Faint;
    }

    /// <summary>
    /// Builds one row and returns its bar, so that the caller can set what differs from the other
    /// rows.
    /// </summary>
    Bar Bar(int line, string name, string size, float height, float value, string fill, string note)
    {
        // Rows are 30 apart: 419, 449 and 479.
        var y = 419 + (line * 30);
        page.Text($"<b>{name}</b>", 18, y + 3);
        page.Text(size, 140, y + 3).Color = Faint;
        page.Text(note, 432, y + 3).Color = Faint;
        // Keeps the middle of the bar at y + 11 whatever its height: 16 high it starts at y + 3,
        // 12 high at y + 5.
        var bar = Page.Put(name, page.Root, 222, y + 14 - (height / 2) - 3, 200, height).Add<Bar>();
        (bar.Value, bar.Fill, bar.Ticks) = (value, fill, 20);
        return bar;
    }

    void Palette()
    {
        // Each entry needs seven characters of colour, one space and then the name, because the
        // loop cuts at fixed places: "#20241d Panel" gives "#20241d" and "Panel".
        string[] colors =
        [
            "#20241d Panel", "#cfc6a8 Edge", "#ebe3ca Text", "#bdb499 Quiet text", "#f0a83c Active", "#d1493f Harm", "#f0877a Harm, text",
            "#7fb45a Healing", "#a5d084 Healing, text", "#dcea6c Radiation", "#8a6bd1 Anomaly", "#8f8a72 Closed off",
        ];
        for (var i = 0; i < colors.Length; i++)
        {
            // Four to a row: index 5 goes to the second column of the second row, at 760 and 461.
            var (x, y) = (590 + (i % 4 * 170), 421 + (i / 4 * 40));
            var field = Page.Put(colors[i], page.Root, x, y, 34, 34).Add<Picture>();
            (field.Color, field.Radius) = (Color.Hex(colors[i][..7]), 3);
            page.Text($"<b>{colors[i][8..]}</b>", x + 42, y - 3);
            page.Text(colors[i][..7], x + 42, y + 15).Color = Faint;
        }
    }

    void Signs()
    {
        // Each name is both the picture's file name and its caption. The order matters: everything
        // from index 26, "radiation", takes the warmer colour, so a sign added earlier shifts that
        // border.
        string[] names =
        [
            "attack", "aimed", "burst", "reload", "unload", "unjam", "melee", "throw", "use", "talk",
            "look", "steal", "lockpick", "repair", "switch", "endturn", "bag", "person", "map", "journal",
            "rest", "craft", "trade", "drop", "center", "menu", "radiation", "toxins", "anomaly", "bleeding",
            "blind", "hunger", "overload", "weak", "drunk", "burning", "stunned", "healing", "shielded", "withdrawal",
        ];
        for (var i = 0; i < names.Length; i++)
        {
            // Ten to a row: index 26 stands at 768 and 632.
            var (x, y) = (18 + (i % 10 * 125), 550 + (i / 10 * 41));
            page.Picture("Icons/" + names[i], x, y + 2, 32, Color.Hex(i >= 26 ? "#ffd38a" : "#ebe3ca"));
            // Two captions differ from their file names; the rest are shown as they are.
            page.Text(names[i] switch { "endturn" => "end turn", "center" => "centre", var name => name }, x + 38, y + 7);
        }
    }
}
