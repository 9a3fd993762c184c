Console.WriteLine("Vessaro");
