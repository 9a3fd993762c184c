namespace Zelk.Engine;
public class InputField : Selectable { }
